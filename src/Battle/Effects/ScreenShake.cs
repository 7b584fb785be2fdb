using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects;

/// <summary>Shakes the view whenever its object is shown, for explosions that shake the world. Several add up.</summary>
public sealed class ScreenShake : SceneComponent
{
    private SceneObject? _camera;
    private float _timeLeft;
    private float _angle;

    public float ShakeDurationInS { get; init; } = 0.5f;

    /// <summary>How far the view tilts at most, in degrees.</summary>
    public float ShakeAmountInDegrees { get; init; } = 0.7f;

    protected override void OnEnabled()
    {
        _camera = GameHost.Current.Drawing.MainCamera?.SceneObject;
        _timeLeft = ShakeDurationInS;
    }

    protected override void OnFrame()
    {
        if (_timeLeft <= 0)
            return;

        // In a pause it would never end.
        float deltaTime = GameHost.Current.Clock.DeltaTime;
        _timeLeft -= deltaTime;
        Tilt(_timeLeft > 0 && deltaTime > 0 ? LookRandom.Range(-ShakeAmountInDegrees, ShakeAmountInDegrees) : 0);
    }

    protected override void OnDisabled() => Tilt(0);

    private void Tilt(float angle)
    {
        if (_camera.Exists())
            _camera.Transform.Rotate(angle - _angle);
        _angle = angle;
    }
}
