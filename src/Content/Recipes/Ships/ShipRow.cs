using System.Numerics;
using System.Text.Json.Serialization;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>A ship as its row describes it. Its foot is the keel.</summary>
public record ShipRow : UnitRow<ShipSettings>
{
    /// <summary>How much of a ship's picture lies under water.</summary>
    internal const float DraughtInM = 0.3f;

    /// <summary>Where the enemy aims. The ship's own position is under water.</summary>
    public float AimXInM { get; init; }

    public float AimYInM { get; init; } = 0.6f;

    /// <summary>Where smoke rises while it sails.</summary>
    public IReadOnlyList<FunnelRow> Funnels { get; init; } = [];

    [JsonIgnore]
    public override Vector2 Foot => new(0, Backdrop.SeaLevel - DraughtInM - (Constants.WATER_LINE + Settings.YSpawnOffset));

    protected override void Check()
    {
        base.Check();
        RowFaults.Require(Settings.OptimalArmamentRangeInM >= 0, "settings.optimalArmamentRangeInM", "must be given, and at least 0");

        WeaponRow[] guns = [.. Weapons.Where(weapon => weapon.Turret.AttackCapabilities.Contains(TargetType.Ships))];
        RowFaults.Require(
            guns.Length == 0 || guns.Any(gun => gun.Turret.RangeInM + gun.Barrels[0].XInM > Settings.OptimalArmamentRangeInM),
            "settings.optimalArmamentRangeInM",
            "would stop the ship where none of its weapons reaches");
    }
}

/// <summary>The top of a funnel.</summary>
public sealed record FunnelRow(float XInM, float YInM);
