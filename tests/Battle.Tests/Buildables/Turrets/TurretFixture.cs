/*
 * Sets up the world that turret tests share and offers helpers to fill it. The constructor
 * registers projectile templates, prepares the updaters and fills the static FactoryProvider,
 * which Dispose clears again. A test can then call CreateOwner for a substitute buildable with a
 * real scene object, and AddWeapon to hang a wrapper with its barrels and a target detector on
 * such an object. Factories is what the weapon or its turret is then initialised with.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles;
using Ironwake.Targets;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Tests.Projectiles;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Threading;
using NSubstitute;

namespace Ironwake.Tests.Buildables.Turrets;

/// <summary>Guns as they stand on a cruiser, and targets that move, with real shells between them.</summary>
public abstract class TurretFixture : ProjectileFixture
{
    protected TurretFixture()
    {
        TakeMainThread();
        PhysicsLayers.SetUp(Host.Physics);
        Register(ProjectileType.Bullet, () => new ProjectileController { Settings = new ProjectileSettings() });
        Register(ProjectileType.MissileSmall, () => new MissileController
        {
            Settings = new ProjectileSettings(),
            Missile = new SpriteRenderer(),
        });

        SceneObject services = Host.Scenes.Active.Create("Services");
        UpdaterProvider updaterProvider = UpdaterProvider.AddTo(services);
        updaterProvider.Initialise();
        TimeScaleDeferrer deferrer = services.AddComponent<TimeScaleDeferrer>();

        // The updater provider is initialised and the deferrer created beforehand, since
        // FactoryProvider takes both.
        FactoryProvider.InitialiseForTests(updaterProvider, deferrer);
        FactoryProvider.SettingsManager = new SettingsManager(new SettingsModel(), () => { });
    }

    public override void Dispose()
    {
        // FactoryProvider is static and would otherwise carry this test's services into the next
        // one.
        FactoryProvider.Clear();
        base.Dispose();
    }

    /// <summary>
    /// This initialiser runs before the base constructors, so CreateFactories may not rely on Host
    /// or anything else they set up.
    /// </summary>
    protected CruiserSpecificFactories Factories { get; } = CreateFactories();

    /// <summary>A building that faces its enemy, which stands on the other side of x = 0.</summary>
    protected IBuilding CreateOwner(bool isOnTheRight = false) => CreateOwner<IBuilding>(isOnTheRight);

    /// <summary>
    /// By default the owner is Blue, faces right and has a Red enemy, which is why the tests make
    /// their targets Reds. On the right all three are reversed, and the carrier's rotation is
    /// mirrored to match the cruiser's direction.
    /// </summary>
    protected T CreateOwner<T>(bool isOnTheRight = false) where T : class, IBuildable
    {
        SceneObject carrier = Host.Scenes.Active.Create("Owner");
        carrier.Transform.Rotation = new Rotation(0, isOnTheRight);

        T owner = Substitute.For<T>();
        owner.StageObject.Returns(carrier);
        owner.Faction.Returns(isOnTheRight ? Faction.Reds : Faction.Blues);
        ICruiser cruiser = Substitute.For<ICruiser>();
        cruiser.Direction.Returns(isOnTheRight ? Direction.Left : Direction.Right);
        owner.ParentCruiser.Returns(cruiser);
        ICruiser enemy = Substitute.For<ICruiser>();
        enemy.Faction.Returns(isOnTheRight ? Faction.Blues : Faction.Reds);
        owner.EnemyCruiser.Returns(enemy);
        return owner;
    }

    /// <summary>Adds a weapon that finds its targets by itself. Its owner has to initialise it.</summary>
    protected static TWrapper AddWeapon<TWrapper>(SceneObject owner, TWrapper wrapper, params BarrelController[] barrels)
        where TWrapper : BarrelWrapper
    {
        SceneObject weapon = owner.AddChild("Weapon");
        foreach (BarrelController barrel in barrels)
            AddBarrel(weapon, barrel);

        SceneObject detector = weapon.AddChild("Detector");
        detector.AddComponent(new CircleShape(1));
        detector.AddComponent<CircleTargetDetectorController>();
        weapon.AddComponent<ProximityTargetProcessorWrapper>();
        // The wrapper joins last, when its barrels, detector and target processor are already
        // there for it to find.
        weapon.AddComponent(wrapper);
        return wrapper;
    }

    private static void AddBarrel(SceneObject weapon, BarrelController barrel)
    {
        SceneObject barrelObject = weapon.AddChild("Barrel");
        barrelObject.AddChild("MuzzleFlash").AddComponent<DummyParticleSystemGroupInitialiser>();
        // Each muzzle carries both a shell and a missile spawner, so one helper serves barrels of
        // either kind. The barrel controller follows once these parts exist.
        SceneObject muzzle = barrelObject.AddChild("Muzzle", new Vector2(0.5f, 0));
        muzzle.AddComponent<SoundSource>();
        muzzle.AddComponent(new ShellSpawner { ProjectileType = ProjectileType.Bullet });
        muzzle.AddComponent(new MissileSpawner { ProjectileType = ProjectileType.MissileSmall });
        barrelObject.AddComponent(barrel);
    }

    /// <summary>
    /// The controller is created inside the template callback, so each build gets a fresh one.
    /// </summary>
    private void Register(ProjectileType type, Func<ProjectileControllerBase> createController) =>
        Host.Assets.RegisterTemplate(
            PrefabFetcher.GetAddress(StaticPrefabKeys.Projectiles.GetKey(type)), () => Build(createController()));

    /// <summary>
    /// The two null arguments hold only while nothing under test asks for them.
    /// </summary>
    private static CruiserSpecificFactories CreateFactories() => new()
    {
        Targets = new CruiserTargetFactoriesProvider(
            Substitute.For<ITargetProcessorFactory>(), new TargetTrackerFactory(Substitute.For<IRankedTargetTracker>()), null!, null!),
    };
}
