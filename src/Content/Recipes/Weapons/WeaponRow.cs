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
using Ironwake.Utils;
using static Ironwake.Content.RowFaults;

namespace Ironwake.Content.Recipes.Weapons;

/// <summary>A weapon of a building, a ship or an aircraft: barrels that share their numbers and their target.</summary>
public sealed record WeaponRow : IJsonOnDeserialized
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

    /// <summary>Refuses numbers with which a weapon would never fire, or never hit.</summary>
    void IJsonOnDeserialized.OnDeserialized()
    {
        RequireAny(Barrels, "barrels");
        CheckTurret();
        CheckProjectile();
        CheckAim();
    }

    private void CheckTurret()
    {
        TurretSettings?[] given = [Single, Burst, Ramping, Laser, Ion];
        Require(given.Count(turret => turret is not null) == 1, "single", "or one of burst, ramping, laser and ion must be given, and no more");
        Require(Laser is not null == (Kind == WeaponKind.Laser), "laser", "and the kind laser go together");
        Require(Ion is not null == (Kind == WeaponKind.Ion), "ion", "and the kind ion go together");
        RequirePositive(Turret.FireRatePerS, "fireRatePerS");
        Require(Turret.RangeInM > Turret.MinRangeInM && Turret.MinRangeInM >= 0, "rangeInM", "must be above minRangeInM, and that at least 0");
        Require(Turret.Accuracy is > 0 and <= 1, "accuracy", "must be above 0 and at most 1");
        RequireAny(Turret.AttackCapabilities, "attackCapabilities");
        Require(Burst is null or { BurstSize: > 0, BurstFireRatePerS: > 0 }, "burst", "needs a size and a rate above 0");
        Require(Laser is null or { DamagePerS: > 0, LaserDurationInS: > 0 }, "laser", "needs damage and a duration above 0");
    }

    private void CheckProjectile()
    {
        ProjectileControllerType? fired = ProjectileType is { } type ? StaticPrefabKeys.Projectiles.GetProjectileControllerType(type) : null;
        Require(fired == FindControllerType(), "projectileType", $"doesn't suit a weapon of the kind {Kind}");
        RequirePositive(ProjectileStats.MaxVelocityInMPerS, "projectile.maxVelocityInMPerS");
        if (fired is not null || Kind == WeaponKind.Lightning)
            RequirePositive(ProjectileStats.Damage, "projectile.damage");

        if (Kind != WeaponKind.Shell)
        {
            Require(ProjectileStats.GravityScale == 0, "projectile.gravityScale", "must be 0 for all but shells");
            return;
        }

        Require(ProjectileStats.InitialVelocityMultiplier == 1, "projectile.initialVelocityMultiplier", "must be 1: shells never speed up");
        float speed = ProjectileStats.MaxVelocityInMPerS;
        float reach = speed * speed / (ProjectileStats.GravityScale * Constants.GRAVITY);
        Require(reach > Turret.RangeInM, "projectile.maxVelocityInMPerS", $"carries the shell only {reach:0.#} m, less than rangeInM");
    }

    private void CheckAim()
    {
        Require(MinAngleInDegrees < MaxAngleInDegrees, "minAngleInDegrees", "must be below maxAngleInDegrees");
        if (Aim is not (WeaponAim.Invisible or WeaponAim.Stationary))
            RequirePositive(Turret.TurretRotateSpeedInDegrees, "turretRotateSpeedInDegrees");
        if (Aim is WeaponAim.LowArc or WeaponAim.HighArc or WeaponAim.Mortar)
            RequirePositive(ProjectileStats.GravityScale, "projectile.gravityScale");
    }

    private ProjectileControllerType? FindControllerType() => Kind switch
    {
        WeaponKind.Shell => ProjectileControllerType.ProjectileController,
        WeaponKind.Missile or WeaponKind.SamMissile => ProjectileControllerType.MissileController,
        WeaponKind.SmartMissile => ProjectileControllerType.SmartMissileController,
        WeaponKind.Rocket => ProjectileControllerType.RocketController,
        WeaponKind.Laser or WeaponKind.Ion or WeaponKind.Lightning or WeaponKind.RocketHacker => null,
        _ => throw new InvalidOperationException($"There is no weapon of the kind {Kind}."),
    };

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
