using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Utils.DataStructures;

namespace Ironwake.Content.Layouts.Seascape;

/// <summary>
/// Lets the pointer drag the view sideways and the wheel zoom it. The horizon stays at the same height of the screen.
/// </summary>
internal sealed class SeaView : SceneComponent
{
    public static readonly IRange<float> ValidSizes = new Range<float>(3, 28.5f);

    private const float ZoomInNotch = 0.88f;
    private const float HalfWidthOfSea = 52;

    /// <summary>Share of the view's height that the water takes.</summary>
    private const float WaterShare = 0.3f;

    // Seconds after which a little less than half of a movement is still to come.
    private const float Smoothness = 0.1f;

    private Camera _camera = null!;
    private float _size;
    private float _x;

    protected override void OnCreated()
    {
        _camera = GetComponent<Camera>()!;
        _size = _camera.OrthographicSize;
        Look(_size, _x);
    }

    protected override void OnFrame()
    {
        InputState input = GameHost.Current.Input;
        _size = Math.Clamp(_size * MathF.Pow(ZoomInNotch, input.WheelDelta.Y), ValidSizes.Min, ValidSizes.Max);
        if (input.IsHeld(PointerButton.Primary))
            _x -= input.PointerDelta.X * _camera.ViewSize.X / _camera.PixelSize.X;
        float room = MathF.Max(0, HalfWidthOfSea - _size * _camera.Aspect);
        _x = Math.Clamp(_x, -room, room);

        float share = 1 - MathF.Exp(-GameHost.Current.Clock.UnscaledDeltaTime / Smoothness);
        Look(float.Lerp(_camera.OrthographicSize, _size, share), float.Lerp(Transform.Position2D.X, _x, share));
    }

    private void Look(float size, float x)
    {
        _camera.OrthographicSize = size;
        Transform.Position2D = new Vector2(x, Backdrop.SeaLevel + size * (1 - 2 * WaterShare));
    }
}
