/*
 * Runs special weapons against moving or still targets and judges them by the damage or hits that
 * arrive. The first two tests share a path: AddWeapon attaches a barrel controller and its wrapper
 * to the owner, StaticInitialise and then Initialise make the weapon ready, and Advance runs the
 * simulation, 60 steps to a second. The last test leaves the barrel out and drives a
 * MissileSpawner directly.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Beams;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Tests.Buildables.Turrets;

public sealed class SpecialWeaponTests : TurretFixture
{
    [Fact]
    public void ALaserBurnsForAWhileAndCools()
    {
        LaserBarrelController laser = new(new BarrelSettings
        {
            Turret = new LaserTurretSettings
            {
                DamagePerS = 100,
                LaserDurationInS = 1,
                FireRatePerS = 0.5f,
                RangeInM = 30,
                TurretRotateSpeedInDegrees = 360,
                AttackCapabilities = [TargetType.Ships],
            },
            Projectile = new ProjectileStats { MaxVelocityInMPerS = 1 },
        });
        IBuilding owner = CreateOwner();
        DirectFireBarrelWrapper weapon = AddWeapon(owner.StageObject, new DirectFireBarrelWrapper(), laser);
        // The barrel has a scene object only after AddWeapon has attached it, and the emitter is
        // in place before StaticInitialise runs.
        AddLaserEmitter(laser.SceneObject);
        weapon.StaticInitialise();
        // A burn of 1 s plus a pause of 1 / 0.5 = 2 s makes a cycle of 3 s, so 100 damage per
        // second averages 100 / 3.
        Assert.Equal(100 / 3f, weapon.DamageCapability.DamagePerS, 0.01f);

        MovingTarget target = MovingTarget.Create(new Vector2(12, 5), new Vector2(-1, 0), Faction.Reds);
        weapon.Initialise(owner, Factories);
        Advance(60 * 2);
        // Two seconds hold one full burn of 100, and three more bring the second. Health near one
        // million moves in float steps of 0.0625, so small portions add up inexactly and need a
        // tolerance.
        Assert.Equal(100, target.MaxHealth - target.Health, 4f);
        Advance(60 * 3);
        Assert.Equal(200, target.MaxHealth - target.Health, 8f);
    }

    [Fact]
    public void ADelayedMissileFliesAtTheTargetThatWasChosenForIt()
    {
        SamSiteBarrelController launcher = new(new BarrelSettings
        {
            Turret = new TurretSettings
            {
                FireRatePerS = 0.2f, RangeInM = 40, TurretRotateSpeedInDegrees = 360, AttackCapabilities = [TargetType.Aircraft],
            },
            Projectile = new ProjectileStats { Damage = 5, MaxVelocityInMPerS = 20, InitialVelocityMultiplier = 0.5f },
            DelayInS = 0.5f,
        });
        IBuilding owner = CreateOwner();
        MissileLauncherBarrelWrapper weapon = AddWeapon(owner.StageObject, new MissileLauncherBarrelWrapper(), launcher);
        weapon.StaticInitialise();
        MovingTarget first = MovingTarget.Create(new Vector2(20, 15), new Vector2(-4, 0), Faction.Reds, TargetType.Aircraft);
        MovingTarget second = MovingTarget.Create(new Vector2(18, 10), Vector2.Zero, Faction.Reds, TargetType.Aircraft);

        weapon.Initialise(owner, Factories);
        Advance(35);
        launcher.Target = second;
        // 35 + 240 steps are about 4.6 s, less than the 5 s between shots at 0.2 per second, so
        // there is time for one missile only.
        Advance(60 * 4);

        Assert.Equal((1, 0), (first.Hits, second.Hits));
    }

    [Fact]
    public void ALauncherCanGetOtherMissilesBetweenTwoShots()
    {
        ProjectileStats stats = new() { Damage = 5, MaxVelocityInMPerS = 20 };
        IBuilding owner = CreateOwner();
        MovingTarget target = MovingTarget.Create(new Vector2(10, 0), Vector2.Zero, Faction.Reds);
        float healthBefore = target.Health;
        MissileSpawner spawner = owner.StageObject.AddComponent(new MissileSpawner { ProjectileType = ProjectileType.MissileSmall });
        spawner.InitialiseAsync(new ProjectileSpawnerArgs(owner, stats, Factories, owner.EnemyCruiser!), firingSound: null);

        Launch();
        // No step runs between the launches, so the first missile has not landed when the stats
        // change. A total of 12 shows that it keeps its 5; had it taken the new 7, the total would
        // be 14.
        spawner.SetProjectileStats(stats with { Damage = 7 });
        Launch();
        Advance(120);
        Assert.Equal(5 + 7, healthBefore - target.Health);

        void Launch() => spawner.SpawnMissile(0, isSourceMirrored: false, target, new FactionTargetFilter(Faction.Reds));
    }

    private static void AddLaserEmitter(SceneObject barrel)
    {
        SceneObject impactObject = barrel.AddChild("Impact");
        impactObject.AddComponent<DummyParticleSystemGroupInitialiser>();
        barrel.AddComponent(new LaserEmitter
        {
            Lines = [barrel.AddComponent(new LineRenderer())],
            LaserImpact = impactObject.AddComponent(new LaserImpact()),
            SoundSource = barrel.AddComponent<SoundSource>(),
        });
    }
}
