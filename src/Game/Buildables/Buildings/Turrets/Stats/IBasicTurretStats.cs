namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>How often and how far a weapon shoots at what.</summary>
public interface IBasicTurretStats : IDurationProvider
{
    float FireRatePerS { get; }

    float RangeInM { get; }

    float MinRangeInM { get; }

    /// <summary>The rate over whole bursts with their pauses.</summary>
    float MeanFireRatePerS { get; }

    IReadOnlyList<TargetType> AttackCapabilities { get; }
}
