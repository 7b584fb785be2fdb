using Ironwake.Cruisers.Construction;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Targets.TargetDetectors;

/// <summary>
/// Makes the detectors that units of one cruiser carry. What decides quickly looks around often, the others save the
/// effort.
/// </summary>
public class TargetDetectorFactory(IUnitTargets enemyTargets, IUnitTargets friendlyTargets, IUpdaterProvider updaterProvider)
{
    public ManualDetectorProvider CreateEnemyShipTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.Ships, updaterProvider.SlowUpdater);

    public ManualDetectorProvider CreateFriendlyShipTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, friendlyTargets.Ships, updaterProvider.PhysicsUpdater);

    public ManualDetectorProvider CreateEnemyAircraftTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.Aircraft, updaterProvider.VerySlowUpdater);

    public ManualDetectorProvider CreateEnemyShipAndAircraftTargetDetector(
        ITransform parentTransform, float detectionRange, IRangeCalculator rangeCalculator) =>
        CreateTargetDetector(
            parentTransform, detectionRange, rangeCalculator, enemyTargets.ShipsAndAircraft, updaterProvider.VerySlowUpdater);

    private static ManualDetectorProvider CreateTargetDetector(
        ITransform parentTransform,
        float detectionRange,
        IRangeCalculator rangeCalculator,
        TargetList potentialTargets,
        IUpdater updater)
    {
        ManualProximityTargetDetector detector = new(parentTransform, potentialTargets, detectionRange, rangeCalculator);
        return new ManualDetectorProvider(new ManualDetectorPoller(detector, updater), detector);
    }
}
