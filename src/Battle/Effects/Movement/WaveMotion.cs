namespace Ironwake.Effects.Movement;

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
