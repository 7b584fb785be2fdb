using System.Numerics;
using Ironwake.Engine.Input;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Interface.Driving;

/// <summary>
/// A player for tests. It scrolls a control into view, moves the real pointer there, and throws unless that hits the
/// control. It advances the host itself, so it is called between frames. An id is an object's name, perhaps after those
/// of some of its ancestors: "Shop/BackButton".
/// </summary>
public sealed partial class ScreenDriver(GameHost host)
{
    private const int DragSteps = 4;

    /// <summary>How long it waits for a control to come within reach, in the host's real time.</summary>
    public float PatienceInS { get; init; } = 5;

    public void Click(string id) => host.ClickAt(Reach(id));

    /// <summary>Clicks the control that has these words on it, in capitals or not.</summary>
    public void ClickText(string text) => host.ClickAt(Reach($"the text \"{text}\"", shown => FindControlsSaying(text, shown)));

    /// <summary>Clicks a control that has no id of its own, or a thing in the world by its shape.</summary>
    public void Click(SceneObject target) => host.ClickAt(Reach(target));

    public void Hover(string id) => Reach(id);

    public void Hold(string id, float seconds)
    {
        Vector2 place = Reach(id);
        host.PressAt(place);
        Wait(seconds);
        host.ReleaseAt(place);
    }

    /// <summary>Drags a control onto an element, or onto a thing in the world.</summary>
    public void Drag(string id, SceneObject onto) => Drag(Reach(id), PlaceOf(onto));

    /// <param name="by">In pixels, y up.</param>
    public void Drag(string id, Vector2 by)
    {
        Vector2 from = Reach(id);
        Drag(from, from + by);
    }

    /// <summary>Drags a slider to a share of its way.</summary>
    public void Slide(string id, float share)
    {
        Vector2 middle = Reach(id);
        Slider slider = host.Pointer.Hit!.GetComponentInParents<Slider>() ?? throw new InvalidOperationException($"{id} is no slider.");
        Rect way = (slider.Handle?.SceneObject.Parent?.RectTransform ?? slider.RectTransform).WorldBounds;
        host.ClickAt(middle with { X = way.X + share * way.Width });
    }

    /// <summary>Opens a drop-down and picks an entry.</summary>
    public void Choose(string id, string entry)
    {
        Click(id);
        ClickText(entry);
    }

    /// <summary>Clicks into a field and types over what it holds.</summary>
    public void Type(string id, string text)
    {
        Click(id);
        host.Input.ReportKey(KeyCode.LeftControl, isDown: true);
        Press(KeyCode.A);
        host.Input.ReportKey(KeyCode.LeftControl, isDown: false);
        Press(KeyCode.Backspace);
        host.Input.ReportText(text);
        host.Advance();
    }

    public void Press(KeyCode key)
    {
        host.Input.ReportKey(key, isDown: true);
        host.Advance();
        host.Input.ReportKey(key, isDown: false);
        host.Advance();
    }

    /// <summary>In real time, so it ends in a paused game too.</summary>
    public void Wait(float seconds)
    {
        for (int frame = 0; frame < seconds / Clock.FrameLength; frame++)
            host.Advance();
    }

    /// <summary>Throws if it doesn't come true.</summary>
    /// <param name="seconds">The usual patience, if left out.</param>
    public void WaitUntil(Func<bool> isTrue, string what, float? seconds = null)
    {
        if (!TryWaitUntil(isTrue, seconds ?? PatienceInS))
            throw new InvalidOperationException($"Waited in vain until {what}. {DescribeScreen()}");
    }

    /// <summary>Waits until an element is shown.</summary>
    public void WaitFor(string id, float? seconds = null) => WaitUntil(() => Shows(id), $"{id} is shown", seconds);

    private static Vector2 CentreOf(SceneObject element) => element.RectTransform!.WorldBounds.Centre;

    private bool TryWaitUntil(Func<bool> isTrue, float seconds)
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            if (frame * Clock.FrameLength >= seconds)
                return false;
            host.Advance();
        }

        return true;
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        host.PressAt(from);
        for (int step = 1; step <= DragSteps; step++)
            host.MovePointer(Vector2.Lerp(from, to, (float)step / DragSteps));
        host.ReleaseAt(to);
    }

    private Vector2 PlaceOf(SceneObject target) => target.RectTransform is not null
        ? CentreOf(target)
        : host.Drawing.MainCamera!.WorldToScreen(target.GetComponentInChildren<Shape>()?.Bounds.Centre ?? target.Transform.Position2D);

    private Vector2 Reach(string id) => Reach(id, shown => shown.Where(element => element.HasId(id)));

    private Vector2 Reach(SceneObject target)
    {
        if (target.RectTransform is not null)
            return Reach(target.Path, shown => shown.Where(element => element.SceneObject == target));

        return TryWaitUntil(() => PointAt(target), PatienceInS)
            ? host.Input.PointerPosition
            : throw new InvalidOperationException($"The pointer hits {host.Pointer.Hit?.Path ?? "nothing"}, not {target.Path}.");
    }

    /// <summary>Brings the pointer onto the one control that is meant, and returns where that is.</summary>
    private Vector2 Reach(string what, Func<List<ShownElement>, IEnumerable<ShownElement>> choose)
    {
        bool isReached = TryWaitUntil(
            () => FindReachable(choose) switch
            {
                [] => false,
                [var only] => PointAt(only),
                var several => throw new InvalidOperationException(
                    $"{what} could mean {string.Join(" or ", several.Select(static control => control.Path))}."),
            },
            PatienceInS);
        return isReached
            ? host.Input.PointerPosition
            : throw new InvalidOperationException($"Can't reach {what}: {Explain(choose)}. {DescribeScreen()}");
    }

    // What still slides into its place isn't clicked yet.
    private bool PointAt(SceneObject target)
    {
        Vector2 place = PlaceOf(target);
        host.MovePointer(place);
        return target.Exists() && ShownElement.IsWithin(host.Pointer.Hit, target) && Vector2.Distance(place, PlaceOf(target)) < 1;
    }
}
