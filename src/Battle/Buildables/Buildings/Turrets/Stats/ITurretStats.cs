namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>How often, how far and how well a barrel shoots at what.</summary>
public interface ITurretStats : IDurationProvider
{
    float FireRatePerS { get; }

    /// <summary>The rate over whole bursts with their pauses.</summary>
    float MeanFireRatePerS { get; }

    float RangeInM { get; }

    float MinRangeInM { get; }

    IReadOnlyList<TargetType> AttackCapabilities { get; }

    /// <summary>Up to 1, where the least shots stray.</summary>
    float Accuracy { get; }

    float TurretRotateSpeedInDegrees { get; }

    bool IsInBurst { get; }

    int BurstSize { get; }

    /// <summary>
    /// Makes the shot that is counted next the last one of the burst. The reload after it is shorter for the shots
    /// that were not fired.
    /// </summary>
    void BreakOffBurst();
}
