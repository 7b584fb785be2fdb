using System.Collections.ObjectModel;
using Ironwake.Buildables.Boost;
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Movement;
using Ironwake.Targets.TargetDetectors;
using Ironwake.Targets.TargetFinders;
using Ironwake.Targets.TargetProcessors;
using Ironwake.Targets.TargetTrackers;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Utilities;

// What weapons aim at, and with.
internal sealed partial class Helper
{
    /// <summary>Factories under which every weapon aims at the one object.</summary>
    /// <param name="updaterProvider">If given, units are detected through the two cruisers, which must be given too.</param>
    public ITargetFactories CreateTargetFactories(
        SceneObject globalTarget, ICruiser? parentCruiser = null, ICruiser? enemyCruiser = null, IUpdaterProvider? updaterProvider = null)
    {
        ICruiser target = CreateCruiser(globalTarget);
        GlobalTargetFinder finder = new(target);
        RankedTargetTracker tracker = new(finder, new EqualTargetRanker());
        TargetProcessor processor = new(tracker);
        // Comes after the tracker and the processor are built on the finder, so that they are in
        // place when the target is announced.
        finder.EmitCruiserAsGlobalTarget();

        // Bombers and offensive buildables share one processor and thus one tracker; the static
        // processor is given the target directly.
        ITargetProcessorFactory processors = StandIn.For<ITargetProcessorFactory>()
            .Answer(factory => factory.BomberTargetProcessor, processor)
            .Answer(factory => factory.OffensiveBuildableTargetProcessor, processor)
            .Answer(factory => factory.StaticTargetProcessor, new StaticTargetProcessor(target));
        // Without an updater provider this stays null, and BuildableInitialisationArgs then makes
        // a detector factory from its own cruisers. With one, a missing cruiser throws here, as
        // its UnitTargets are read at once.
        TargetDetectorFactory? detectors = updaterProvider is null
            ? null
            : new TargetDetectorFactory(enemyCruiser!.UnitTargets, parentCruiser!.UnitTargets, updaterProvider);
        return StandIn.For<ITargetFactories>()
            .Answer(factories => factories.TargetProcessorFactory, processors)
            .Answer(factories => factories.TargetTrackerFactory, new OneTrackerFactory(tracker))
            .Answer(factories => factories.TargetDetectorFactory, detectors);
    }

    /// <summary>Unless told otherwise, the barrel aims straight and exactly, turns all round, and its shots hit nothing.</summary>
    public BarrelControllerArgs CreateBarrelControllerArgs(
        BarrelController barrel,
        IUpdater updater,
        ITargetFilter? targetFilter = null,
        ITargetPositionPredictor? targetPositionPredictor = null,
        IAngleCalculator? angleCalculator = null,
        IAccuracyAdjuster? accuracyAdjuster = null,
        IRotationMovementController? rotationMovementController = null,
        FacingMinRangePositionValidator? targetPositionValidator = null,
        AngleLimiter? angleLimiter = null,
        CruiserSpecificFactories? cruiserSpecificFactories = null,
        ITarget? parent = null,
        ICruiser? enemyCruiser = null,
        ObservableCollection<IBoostProvider>? localBoostProviders = null) => new(
        updater,
        targetFilter ?? StandIn.For<ITargetFilter>(),
        targetPositionPredictor ?? new DummyTargetPositionPredictor(),
        angleCalculator ?? new AngleCalculator(),
        accuracyAdjuster ?? new ExactAccuracy(),
        rotationMovementController ?? CreateRotationMovementController(barrel, updater),
        targetPositionValidator ?? new FacingMinRangePositionValidator(minRangeInM: 0, isDummy: true),
        angleLimiter ?? new AngleLimiter(-180, 180),
        cruiserSpecificFactories ?? CreateBuildableInitialisationArgs().CruiserSpecificFactories,
        parent ?? StandIn.For<ITarget>().Answer(shooter => shooter.StageObject, barrel.SceneObject),
        localBoostProviders ?? [],
        GlobalFireRateBoostProviders: [],
        enemyCruiser ?? StandIn.For<ICruiser>());

    /// <summary>
    /// Reads the rotation speed from TurretStats at once, so the barrel needs its stats before
    /// CreateBarrelControllerArgs is called without a rotation controller.
    /// </summary>
    private static RotationMovementController CreateRotationMovementController(BarrelController barrel, IUpdater updater) =>
        new(new TransformIW(barrel.Transform), updater, barrel.TurretStats.TurretRotateSpeedInDegrees);

    private sealed class OneTrackerFactory(IRankedTargetTracker tracker) : TargetTrackerFactory(StandIn.For<IRankedTargetTracker>())
    {
        public override IRankedTargetTracker CreateRankedTargetTracker(TargetFinder targetFinder, ITargetRanker targetRanker) => tracker;
    }
}
