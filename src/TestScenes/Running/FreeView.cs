/*
 * Drags and zooms a camera by keeping one point of the world under the pointer.
 */
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;

namespace Ironwake.Scenes.Test.Running;

/// <summary>Lets the pointer drag the camera of its object, and the wheel zoom it towards the pointer.</summary>
internal sealed class FreeView : SceneComponent
{
    private const float ZoomInNotch = 0.88f;
    private const float LeastSize = 1;
    private const float LargestSize = 200;

    protected override void OnFrame()
    {
        Camera camera = SceneObject.GetRequiredComponent<Camera>();
        InputState input = GameHost.Current.Input;
        // The frame of the press is no drag yet, since its pointer delta can stem from movement
        // before the press.
        bool isDragged = input.IsHeld(PointerButton.Primary) && !input.WasPressed(PointerButton.Primary);
        if (!isDragged && input.WheelDelta.Y == 0)
            return;

        Vector2 held = camera.ScreenToWorld(input.PointerPosition - (isDragged ? input.PointerDelta : Vector2.Zero));
        // One notch up turns a size of 10 into 8.8, one notch down into about 11.4.
        camera.OrthographicSize = Math.Clamp(camera.OrthographicSize * MathF.Pow(ZoomInNotch, input.WheelDelta.Y), LeastSize, LargestSize);
        // Measured with the new size, so this undoes the shift that zooming causes at the pointer.
        Transform.Position2D += held - camera.ScreenToWorld(input.PointerPosition);
    }
}
