using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Tests.Targets;
using Ironwake.Utils.BattleScene;
using NSubstitute;

namespace Ironwake.Tests.Projectiles;

public sealed class GuidedProjectileTests : ProjectileFixture
{
    private static readonly ProjectileStats Stats = new()
    {
        Damage = 100, MaxVelocityInMPerS = 20, CruisingAltitudeInM = 10, IsAccurate = true, DetectionRangeInM = 15,
        AttackCapabilities = [TargetType.Ships, TargetType.Aircraft],
    };

    private readonly ICruiser _ownCruiser = Targets.TestTarget.Create<ICruiser>(TargetType.Cruiser, Faction.Blues, x: -30);

    [Fact]
    public void AMissileKeepsItsCourseWhenItsTargetDiesAndForgetsItAfterTheFlight()
    {
        ITarget old = CreateTarget(50, y: 30);
        ITarget next = CreateTarget(0, y: 40, width: 3);
        MissileController missile = Create(new MissileController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });

        missile.Activate(Launch(Stats, new Vector2(5, 0), _ownCruiser, old));
        Advance(40);
        Vector2 course = Vector2.Normalize(Velocity(missile));
        old.Die();
        Advance(60);
        Assert.Equal(20, Velocity(missile).Length(), 1f);
        Assert.True(Vector2.Dot(course, Vector2.Normalize(Velocity(missile))) > 0.999f);
        missile.RemoveFromScene();

        missile.Activate(Launch(Stats, new Vector2(5, 0), _ownCruiser, next));
        old.Die();
        Advance(240);
        Assert.Equal(0, next.Health);
    }

    [Fact]
    public void AShotDownMissileIsGoneAtOnceAndFliesUndamagedNextTime()
    {
        RocketController rocket = Create(new RocketController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });
        RocketTarget hull = rocket.SceneObject.GetRequiredComponentInChildren<RocketTarget>();
        ITarget target = CreateTarget(50);
        for (int flight = 1; flight <= 2; flight++)
        {
            rocket.Activate(Launch(Stats, Vector2.Zero, _ownCruiser, target));
            Assert.Equal(Faction.Blues, hull.Faction);
            hull.TakeDamage(6, null);
            Assert.True(rocket.IsActiveAndAlive);
            hull.TakeDamage(6, null);
            Assert.False(rocket.SceneObject.IsActive);
            Assert.Equal(flight, Explosions.Count());
        }
    }

    [Fact]
    public void AMissileLetsGoOfARocketWhoseFlightHasEnded()
    {
        RocketController rocket = Create(new RocketController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });
        MissileController missile = Create(new MissileController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });
        RocketTarget hull = rocket.SceneObject.GetRequiredComponentInChildren<RocketTarget>();
        rocket.Activate(Launch(Stats, Vector2.Zero, _ownCruiser, CreateTarget(50)));
        missile.Activate(Launch(Stats, Vector2.UnitX, _ownCruiser, hull, new Vector3(0, 30, 0)));

        rocket.DestroyProjectile();
        Assert.Null(missile.Target);
    }

    [Fact]
    public void AHackerTurnsEnemyMissilesAgainstTheCruiserThatFiredThem()
    {
        ITarget target = CreateTarget(50);
        ITarget ally = Targets.TestTarget.Create(faction: Faction.Blues);
        ITarget hacker = Targets.TestTarget.Create(faction: Faction.Reds);
        RocketController rocket = Create(new RocketController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });
        RocketTarget hull = rocket.SceneObject.GetRequiredComponentInChildren<RocketTarget>();

        rocket.Activate(Launch(Stats, new Vector2(0, 5), _ownCruiser, target));
        Assert.False(MissileHijack.TryHijack(hull, ally));
        Assert.True(MissileHijack.TryHijack(hull, hacker));
        Assert.False(MissileHijack.TryHijack(hull, hacker));
        Assert.False(MissileHijack.TryHijack(target, hacker));

        Assert.Equal(Faction.Reds, hull.Faction);
        Advance(120);
        Assert.True(Velocity(rocket).X < 0);
    }

    [Fact]
    public void ASmartMissileGoesForTheFirstUnitThatItCanHurtAndThenForTheCruiserAgain()
    {
        IUnit hardened = Targets.TestTarget.CreateShip(Faction.Reds, x: 5);
        hardened.IsImmuneUntilComplete.Returns(true);
        UnitTargets enemyUnits = new(Substitute.For<ICruiserUnitMonitor>());
        TargetList units = enemyUnits.ShipsAndAircraft;
        units.Add(hardened);
        units.Add(Targets.TestTarget.Create(x: 10));
        units.Add(Targets.TestTarget.Create(x: 8));
        TestUpdater updater = new();
        IUpdaterProvider updaters = Substitute.For<IUpdaterProvider>();
        updaters.VerySlowUpdater.Returns(updater);
        CruiserTargetFactoriesProvider factories = new(null!, null!, new TargetDetectorFactory(enemyUnits, enemyUnits, updaters), null!);
        ITarget enemyCruiser = CreateTarget(60);
        SmartMissileController missile = Create(new SmartMissileController { Settings = new ProjectileSettings(), Missile = new SpriteRenderer() });

        missile.Activate(Launch(Stats, Vector2.Zero, _ownCruiser) with { TargetFactories = factories, EnemyCruiser = enemyCruiser });
        Assert.Same(enemyCruiser, missile.Target);
        updater.Tick();
        Assert.Same(units[1], missile.Target);
        Assert.False(updater.HasListeners);

        ITarget first = units[1];
        units.Remove(first);
        first.Die();
        Assert.Same(enemyCruiser, missile.Target);
        updater.Tick();
        Assert.Same(units[1], missile.Target);

        units[1].Die();
        enemyCruiser.Die();
        Assert.False(updater.HasListeners);
        Advance(28);
        Assert.True(missile.IsActiveAndAlive);
        Advance(4);
        Assert.False(missile.IsActiveAndAlive);
    }

    public static TheoryData<IFlightPointsProvider, Vector2, Vector2, float, Vector2[]> Routes => new()
    {
        { FlightPointsProviderFactory.RocketFlightPointsProvider, new(0, 0), new(40, 1), 20, [new(10, 20), new(30, 13), new(40, 1)] },
        { FlightPointsProviderFactory.RocketFlightPointsProvider, new(0, 0), new(-40, 1), 20, [new(-10, 20), new(-30, 13), new(-40, 1)] },
        { FlightPointsProviderFactory.RocketFlightPointsProvider, new(0, 0), new(6, 1), 20, [new(0, 20), new(6, 13), new(6, 1)] },
        {
            FlightPointsProviderFactory.NukeFlightPointsProvider, new(-30, 0), new(30, -2), 25,
            [new(-30, 15), new(-25, 20), new(-20, 25), new(15, 25), new(20, 20), new(25, 15), new(30, -2)]
        },
    };

    [Theory]
    [MemberData(nameof(Routes))]
    public void RoutesLeadUpAcrossAndDown(IFlightPointsProvider provider, Vector2 source, Vector2 target, float altitude, Vector2[] points) =>
        Assert.Equal(points, provider.FindFlightPoints(source, target, altitude));

    private static Vector2 Velocity(ProjectileControllerBase projectile) => projectile.MovementController!.Velocity;

    private sealed class TestUpdater : IUpdater
    {
        public event EventHandler? Updated;

        public float DeltaTime => 0.2f;

        public bool HasListeners => Updated is not null;

        public void Tick() => Updated?.Invoke(this, EventArgs.Empty);
    }
}
