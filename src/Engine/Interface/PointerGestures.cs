using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>Does with the pointer what a hand would do, for tests and checks; each step takes a frame.</summary>
public static class PointerGestures
{
    public static void MovePointer(this GameHost host, Vector2 position)
    {
        host.Input.ReportPointer(position);
        host.Advance();
    }

    public static void PressAt(this GameHost host, Vector2 position, PointerButton button = PointerButton.Primary)
    {
        host.Input.ReportPointer(position);
        host.Input.ReportButton(button, isDown: true);
        host.Advance();
    }

    public static void ReleaseAt(this GameHost host, Vector2 position, PointerButton button = PointerButton.Primary)
    {
        host.Input.ReportPointer(position);
        host.Input.ReportButton(button, isDown: false);
        host.Advance();
    }

    public static void ClickAt(this GameHost host, Vector2 position, PointerButton button = PointerButton.Primary)
    {
        host.PressAt(position, button);
        host.ReleaseAt(position, button);
    }

    /// <summary>Clicks the middle of an element of the interface.</summary>
    public static void ClickOn(this GameHost host, SceneObject target) =>
        host.ClickAt((target.RectTransform ?? throw new ArgumentException($"{target.Path} has no rectangle.")).WorldBounds.Centre);

    public static void DragPointer(this GameHost host, Vector2 from, Vector2 to)
    {
        host.PressAt(from);
        host.MovePointer(to);
        host.ReleaseAt(to);
    }
}
