/*
 * Measures how the cost of a battle frame grows with the number of turrets. Run calls Measure for
 * each count, and Measure builds a new GameHost, sets up templates and services, places turrets
 * and targets, and then advances the host frame by frame. The order matters, because turrets are
 * initialised against the static FactoryProvider, which InitialiseServices must have filled. That
 * static state outlasts a host, so Measure clears it at the end and empties the prefab caches at
 * the start.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Effects.Explosions;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Projectiles;
using Ironwake.Projectiles.Spawners;
using Ironwake.Projectiles.Stats;
using Ironwake.Scenes.Test.Utilities;
using Ironwake.Targets.Factories;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Bench;

/// <summary>Guns of both sides that find, lead and hit what sails and flies between them, with all their shells in the air.</summary>
internal sealed class TurretBenchmark : IBenchmark
{
    private const int Targets = 60;
    private const int MostTurretsPerSide = 40;
    private const float CruiserDistance = 35;
    private const int WarmUpFrames = 300;
    private const int Frames = 600;

    /// <summary>
    /// One settings object serves the barrels of both sides. Turrets stand 35 to 45 from the middle
    /// and targets start within 17.5 of it, so a pair can be 62.5 apart, just outside the range of
    /// 60.
    /// </summary>
    private static readonly BarrelSettings Gun = new()
    {
        Turret = new TurretSettings
        {
            FireRatePerS = 7,
            RangeInM = 60,
            AttackCapabilities = [TargetType.Ships],
            TurretRotateSpeedInDegrees = 180,
        },
        Projectile = new ProjectileStats { Damage = 1, MaxVelocityInMPerS = 30 },
    };

    public string Name => "turrets";

    public void Run(Table table)
    {
        // The result is dropped: this run takes the one-off costs, such as compiling methods on
        // first use, so that they don't burden the count of 10 and flatter the ratios.
        Measure(MostTurretsPerSide);
        // Zero means that there is no base yet. The first pass stores its frame time here and
        // later passes are divided by it: 2 ms and then 5 ms give 2.5 times.
        double few = 0;
        foreach (int turrets in (int[])[10, 20, MostTurretsPerSide])
        {
            Result result = Measure(turrets);
            table.Add($"battle frame, {turrets} turrets a side, {Targets} moving targets", result.FrameInMs, "ms");
            table.Add($"  shells in the air", result.Shells, "");
            table.Add($"  memory taken a frame", result.BytesPerFrame, "bytes");
            if (few == 0)
                few = result.FrameInMs;
            else
                table.Add($"  against 10 turrets a side", result.FrameInMs / few, "times");
        }
    }

    private static Result Measure(int turretsPerSide)
    {
        using GameHost host = new();
        host.TakeMainThread();
        PhysicsLayers.SetUp(host.Physics);
        // These caches are static and may hold objects from the host of an earlier call, so they
        // are emptied before this host registers its templates.
        PrefabCache.Clear();
        PrefabFactory.ClearPool();
        RegisterTemplates(host);
        InitialiseServices(host);

        // The fixed seed makes runs repeatable. Turrets draw from it before targets do, so the
        // targets' places and speeds differ between turret counts.
        Random random = new(1);
        for (int i = 0; i < turretsPerSide; i++)
        {
            // One draw serves both sides, so each pair of turrets stands mirrored about the
            // middle.
            float place = CruiserDistance + random.NextSingle() * 10;
            AddTurret(host, -place, Faction.Blues);
            AddTurret(host, place, Faction.Reds);
        }

        for (int i = 0; i < Targets; i++)
            AddTarget(host, random, i % 2 == 0 ? Faction.Blues : Faction.Reds);

        // Lets turrets find targets and fill the air with shells before anything is measured.
        for (int i = 0; i < WarmUpFrames; i++)
            host.Advance();
        // Counts only what this thread allocates, over the whole timed stretch. The later division
        // is between whole numbers and rounds down, so 1,199 bytes over 600 frames show as 1.
        long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        double frame = Stopclock.MedianInMs(Frames, host.Advance);
        long bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        // A count at the last frame, not an average. Inactive shells are left out.
        int shells = host.Scenes.Active.Roots.Count(root => root.IsActive && root.GetComponent<ProjectileController>() is not null);
        // Done while the host still exists, since the using declaration disposes of it only when
        // the method returns.
        FactoryProvider.Clear();
        return new Result(frame, shells, bytes / Frames);
    }

    private static void RegisterTemplates(GameHost host)
    {
        Register(StaticPrefabKeys.Projectiles.GetKey(ProjectileType.Bullet), shell =>
        {
            shell.Layer = PhysicsLayers.PROJECTILES;
            shell.AddComponent<Body>();
            shell.AddComponent(new CircleShape(0.05f));
            shell.AddComponent(new ProjectileController { Settings = new ProjectileSettings() });
        });
        Register(StaticPrefabKeys.Explosions.GetKey(default), explosion => explosion.AddComponent<ExplosionController>());

        // The address comes from the same key that callers use for fetching. The root is built
        // inside the callback, so each call of it gives a new object.
        void Register(IPrefabKey key, Action<SceneObject> equip) =>
            host.Assets.RegisterTemplate(PrefabFetcher.GetAddress(key), () =>
            {
                SceneObject root = new(key.PrefabName);
                equip(root);
                return root;
            });
    }

    private static void InitialiseServices(GameHost host)
    {
        SceneObject services = host.Scenes.Active.Create("Services");
        services.AddComponent<PerFrameUpdater>();
        services.AddComponent<PhysicsUpdater>();
        services.AddComponent<SwitchableUpdater>();
        // Added after the three updaters on the same object, and initialised before
        // FactoryProvider is given it.
        UpdaterProvider updaterProvider = services.AddComponent<UpdaterProvider>();
        updaterProvider.Initialise();
        FactoryProvider.InitialiseForTests(updaterProvider);
        FactoryProvider.SettingsManager = new SettingsManager(new SettingsModel(), () => { });
    }

    private static void AddTurret(GameHost host, float x, Faction faction)
    {
        SceneObject turret = host.Scenes.Active.Create("Turret");
        turret.Transform.Position2D = new Vector2(x, 0);
        // Turrets right of the middle are mirrored, so that both sides face inwards. This has to
        // agree with the Direction that the parent cruiser answers below.
        turret.Transform.Rotation = new Rotation(0, IsMirrored: x > 0);

        SceneObject barrel = turret.AddChild("Barrel");
        barrel.AddChild("MuzzleFlash").AddComponent<DummyParticleSystemGroupInitialiser>();
        SceneObject muzzle = barrel.AddChild("Muzzle", new Vector2(1, 0));
        muzzle.AddComponent<SoundSource>();
        muzzle.AddComponent(new ShellSpawner { ProjectileType = ProjectileType.Bullet });
        barrel.AddComponent(new ShellTurretBarrelController(Gun));

        SceneObject detector = turret.AddChild("Detector");
        detector.AddComponent<CircleShape>();
        detector.AddComponent<CircleTargetDetectorController>();
        turret.AddComponent(new ProximityTargetProcessorWrapper { TargetRankerType = TargetRankerType.Ship });
        LeadingDirectFireBarrelWrapper weapon = turret.AddComponent(new LeadingDirectFireBarrelWrapper());

        ICruiser cruiser = StandIn.For<ICruiser>().Answer(c => c.Direction, x > 0 ? Direction.Left : Direction.Right);
        // The enemy's faction is what makes the turret choose the other side's targets: a blue
        // turret gets a red enemy.
        ICruiser enemy = StandIn.For<ICruiser>().Answer(c => c.Faction, Helper.GetOppositeFaction(faction));
        ICruiserTargetFactoriesProvider targets = StandIn.For<ICruiserTargetFactoriesProvider>()
            .Answer(t => t.TrackerFactory, new TargetTrackerFactory(StandIn.For<IRankedTargetTracker>()));
        // Comes last, once barrel, muzzle, detector and target processor are all in place, and
        // StaticInitialise goes before Initialise.
        weapon.StaticInitialise();
        weapon.Initialise(
            StandIn.For<IBuilding>()
                .Answer(b => b.ParentCruiser, cruiser)
                .Answer(b => b.EnemyCruiser, enemy)
                .Answer(b => b.StageObject, turret),
            new CruiserSpecificFactories { Targets = targets });
    }

    private static void AddTarget(GameHost host, Random random, Faction faction)
    {
        SceneObject unit = host.Scenes.Active.Create("Unit");
        // Places the unit within 17.5 of the middle and up to 15 high: a draw of 0.9 gives 0.4 *
        // 35 = 14. Its speed below lies between -5 and 5.
        unit.Transform.Position2D = new Vector2((random.NextSingle() - 0.5f) * CruiserDistance, random.NextSingle() * 15);
        unit.AddComponent(new BoxShape(Drifter.BodySize));
        unit.AddComponent(new Body { IsKinematic = true, Velocity = new Vector2(random.NextSingle() * 10 - 5, 0) });
        // Added after the Body, which Drifter looks up in OnCreated and can't do without.
        unit.AddComponent(new Drifter(faction));
    }

    private readonly record struct Result(double FrameInMs, int Shells, long BytesPerFrame);

    /// <summary>Goes to and fro between the cruisers and can't be sunk.</summary>
    private sealed class Drifter : Target
    {
        public static readonly Vector2 BodySize = new(4, 1);

        private Body _body = null!;

        /// <summary>
        /// At this size a float can't register the loss of 1, the damage of a shell: the difference
        /// rounds back to float.MaxValue.
        /// </summary>
        public Drifter(Faction faction) : base(maxHealth: float.MaxValue) => Faction = faction;

        public override TargetType TargetType => TargetType.Ships;

        public override Vector2 Size => BodySize;

        public override Vector2 Velocity => _body.Velocity;

        protected internal override void OnCreated() => _body = SceneObject.GetRequiredComponent<Body>();

        protected internal override void OnStep()
        {
            // Points the speed at the middle instead of just flipping it. At 18 a speed of 3
            // becomes -3, and if the unit is still outside on the next step, -3 stays -3; a plain
            // flip would send it out again.
            if (MathF.Abs(_body.Position.X) > CruiserDistance / 2)
                _body.Velocity = new Vector2(-MathF.CopySign(_body.Velocity.X, _body.Position.X), 0);
        }
    }
}
