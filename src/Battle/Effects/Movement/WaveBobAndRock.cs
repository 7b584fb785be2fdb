using System.Numerics;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Effects.Movement;

/// <summary>
/// Lets its object, the visible part of a hull, bob and rock. Others may move the object meanwhile: each frame takes out
/// what the one before has added.
/// </summary>
public sealed class WaveBobAndRock : SceneComponent
{
    // Far enough apart that two hulls don't move in step.
    private readonly float _phaseOffsetS = RandomGenerator.Range(0f, 1000f);
    private float _way;
    private bool _isMoving;
    private Vector2 _offset;
    private float _angle;

    public WaveMotion Motion { get; set; } = new();

    public void SetMoving(bool isMoving) => _isMoving = isMoving;

    protected override void OnLateFrame()
    {
        float change = GameHost.Current.Clock.DeltaTime * Motion.IntensityChangePerS;
        _way = Math.Clamp(_way + (_isMoving ? change : -change), 0, 1);
        float intensity = float.Lerp(Motion.IdleIntensity, Motion.MovingIntensity, _way);
        Move(
            new Vector2(Wave(Motion.SwayAmplitudeM, Motion.SwayPeriodS), Wave(Motion.BobAmplitudeM, Motion.BobPeriodS)) * intensity,
            Wave(Motion.RockAmplitudeDeg, Motion.RockPeriodS) * intensity);
    }

    protected override void OnDisabled() => Move(Vector2.Zero, 0);

    private float Wave(float amplitude, float periodS) =>
        amplitude * MathF.Sin((GameHost.Current.Clock.Time + _phaseOffsetS) * MathF.Tau / periodS);

    private void Move(Vector2 offset, float angle)
    {
        Transform.LocalPosition += new Vector3(offset - _offset, 0);
        Transform.Rotate(angle - _angle);
        _offset = offset;
        _angle = angle;
    }
}
