using Ironwake.Data.Static;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>What a designer sets for a ship.</summary>
public record ShipSettings : UnitSettings
{
    public const float NotSet = -1;
    public const float UsualYSpawnOffset = -0.35f;

    /// <summary>The distance from its middle to the near end of its target at which it stops. Its guns must reach further.</summary>
    public float OptimalArmamentRangeInM { get; init; } = NotSet;

    /// <summary>Whether, without a target, it stops at that distance from the middle of the enemy cruiser.</summary>
    public bool KeepDistanceFromEnemyCruiser { get; init; }

    /// <summary>The wreck that it leaves.</summary>
    public ShipDeathType DeathType { get; init; }

    /// <summary>How high above the water its origin lies, in metres.</summary>
    public float YSpawnOffset { get; init; } = UsualYSpawnOffset;
}
