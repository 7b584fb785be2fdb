using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Projectiles;
using Ironwake.Data.Static;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetProcessors;

namespace Ironwake.Content.Recipes.Weapons;

/// <summary>A weapon of a building, a ship or an aircraft: barrels that share their numbers and their target.</summary>
public sealed partial record WeaponRow
{
    /// <summary>Of its object.</summary>
    public string Name { get; init; } = "Weapon";

    public WeaponKind Kind { get; init; }
    public required WeaponAim Aim { get; init; }

    /// <summary>The arc of the barrels; below 0 is under the horizon.</summary>
    public float MinAngleInDegrees { get; init; } = -30;

    public float MaxAngleInDegrees { get; init; } = 90;
    public WeaponTargeting Targeting { get; init; }
    public TargetRankerType Ranker { get; init; }

    /// <summary>Whether the target that the player chose comes first while it is within range.</summary>
    public bool ConsiderUserChosenTarget { get; init; }

    /// <summary>Rate, range and target types of each barrel. A row gives one of this and the next four.</summary>
    public TurretSettings? Single { get; init; }

    public BurstFireTurretSettings? Burst { get; init; }
    public RampingFireTurretSettings? Ramping { get; init; }
    public LaserTurretSettings? Laser { get; init; }
    public IonTurretSettings? Ion { get; init; }

    /// <summary>What it fires; none for beams.</summary>
    public ProjectileType? ProjectileType { get; init; }

    /// <summary>The damage, and whatever else differs from the "stats" in the projectile's own row.</summary>
    public JsonObject? Projectile { get; init; }

    public required IReadOnlyList<BarrelRow> Barrels { get; init; }

    /// <summary>The cruiser's boosts that make it fire faster, beside those of what carries it.</summary>
    public IReadOnlyList<BoostType> BoostTypes { get; init; } = [];

    /// <summary>Whether a smart missile leaves where the barrel points, and not straight up.</summary>
    public bool LaunchesAlongBarrel { get; init; }

    public SoundKeys.FiringSound FiringSound { get; init; }

    /// <summary>Heard where a projectile hits, beside its explosion: folder and name.</summary>
    public string? ImpactSound { get; init; }

    /// <summary>How far a shot throws the barrel back.</summary>
    public float RecoilInM { get; init; }

    /// <summary>The size of the fire at the muzzle: 1 suits a heavy gun, 0 is none.</summary>
    public float Flash { get; init; } = 0.4f;

    /// <summary>Of a beam, or of a flash that isn't fire.</summary>
    public Colour? Colour { get; init; }

    /// <summary>The width of a laser's beam or of a bolt.</summary>
    public float BeamWidthInM { get; init; } = 0.1f;

    /// <summary>The flap through which a laser cools, measured like the muzzles.</summary>
    public PartRow? Flap { get; init; }

    /// <summary>Single shots are bursts of one, so that a variant can double them.</summary>
    [JsonIgnore]
    public TurretSettings Turret => Derived.Turret;

    [JsonIgnore]
    public ProjectileStats ProjectileStats => Derived.ProjectileStats;

    /// <summary>All copies of the weapon share them.</summary>
    internal WeaponLooks Looks => Derived.Looks;

    /// <summary>A row that was made from another by "with" comes with the other's, which don't suit it.</summary>
    private DerivedValues Derived => field?.Row == (object)this ? field : field = new DerivedValues(this);

    /// <summary>What follows from a row, worked out once.</summary>
    private sealed class DerivedValues(WeaponRow row)
    {
        public WeaponRow Row => row;

        public TurretSettings Turret { get; } = row.Single is null
            ? row.Burst ?? row.Ramping ?? (TurretSettings?)row.Laser ?? row.Ion!
            : new BurstFireTurretSettings(row.Single);

        public ProjectileStats ProjectileStats => field ??= ProjectileContent.FindStats(row.ProjectileType, row.Projectile);

        public WeaponLooks Looks => field ??= new WeaponLooks(row);
    }
}
