using System.Numerics;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Effects;

/// <summary>How a hull moves on the waves.</summary>
public sealed record WaveMotion
{
    public float BobAmplitudeM { get; init; } = 0.08f;

    public float BobPeriodS { get; init; } = 2;

    public float RockAmplitudeDeg { get; init; } = 0.5f;

    public float RockPeriodS { get; init; } = 2.8f;

    /// <summary>To and fro; most hulls don't.</summary>
    public float SwayAmplitudeM { get; init; }

    public float SwayPeriodS { get; init; } = 2.4f;

    /// <summary>Multiplies all amplitudes at rest.</summary>
    public float IdleIntensity { get; init; } = 1;

    /// <summary>Multiplies all amplitudes under way.</summary>
    public float MovingIntensity { get; init; } = 1;

    /// <summary>How much of the change from rest to full way takes place in a second.</summary>
    public float IntensityChangePerS { get; init; } = 3.5f;

    /// <summary>The same motion for a hull of some width: the longer it is, the slower it rolls.</summary>
    public WaveMotion ForWidth(float widthInM) => this with
    {
        BobPeriodS = 2 * Math.Clamp(0.36f * widthInM + 1.1f, 1.2f, 5.6f),
        RockPeriodS = 2 * Math.Clamp(0.44f * widthInM + 1.7f, 1.6f, 7),
    };
}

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
