using System.Text.Json.Serialization;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Data.Static;
using Ironwake.Projectiles;
using Ironwake.Utils;
using static Ironwake.Content.RowFaults;

namespace Ironwake.Content.Recipes.Weapons;

// Numbers with which a weapon would never fire, or never hit.
public sealed partial record WeaponRow : IJsonOnDeserialized
{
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
        if (Aim is WeaponAim.LowArc or WeaponAim.HighArc)
            RequirePositive(ProjectileStats.GravityScale, "projectile.gravityScale");
        if (Aim == WeaponAim.Mortar)
            Require(ProjectileStats.GravityScale == 1, "projectile.gravityScale", "must be 1: a mortar's lead counts on it");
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
}
