using System.Numerics;
using System.Text.Json.Serialization;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>A ship as its row describes it. Its foot is the keel.</summary>
public record ShipRow : UnitRow<ShipSettings>
{
    /// <summary>How much of a ship's picture lies under water.</summary>
    internal const float DraughtInM = 0.3f;

    private const float AimInsetInM = 0.8f;

    /// <summary>How far beyond the near end of a target the place to aim at may lie.</summary>
    private const float AimDepthInM = 1.5f;

    /// <summary>
    /// Where the enemy aims, so far before and behind its middle; near the ends of its picture unless it is given. Ships
    /// stop when its near end is in range, and their guns don't fire at what lies much further.
    /// </summary>
    public float? AimXInM { get; init; }

    public float AimYInM { get; init; } = 0.6f;

    /// <summary>Where smoke rises while it sails.</summary>
    public IReadOnlyList<FunnelRow> Funnels { get; init; } = [];

    [JsonIgnore]
    public override Vector2 Foot => new(0, Backdrop.SeaLevel - DraughtInM - (Constants.WATER_LINE + Settings.YSpawnOffset));

    /// <summary>Lets the enemy aim at the ship's ends. Its own position is under water.</summary>
    /// <param name="origin">Where the ship's own position is on the carrier.</param>
    internal void AddAimPoints(SceneObject carrier, Vector2 origin)
    {
        float end = AimXInM ?? Silhouette.Size.X / 2 - AimInsetInM;
        foreach (float x in (ReadOnlySpan<float>)[-end, end])
            carrier.AddChild("AimPoint", origin + FindPlace(x, AimYInM)).AddComponent(new PreferredAimTarget());
    }

    protected override void Check()
    {
        base.Check();
        RowFaults.Require(Settings.OptimalArmamentRangeInM >= 0, "settings.optimalArmamentRangeInM", "must be given, and at least 0");

        WeaponRow[] guns = [.. Weapons.Where(weapon => weapon.Turret.AttackCapabilities.Contains(TargetType.Ships))];
        RowFaults.Require(
            guns.Length == 0 || guns.Any(gun => gun.Turret.RangeInM + gun.Barrels[0].XInM > Settings.OptimalArmamentRangeInM + AimDepthInM),
            "settings.optimalArmamentRangeInM",
            "would stop the ship where none of its weapons reaches");
    }
}

/// <summary>The top of a funnel.</summary>
public sealed record FunnelRow(float XInM, float YInM);
