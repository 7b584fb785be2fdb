using Ironwake.Targets.TargetDetectors;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>A fighter that also hunts ships, with missiles that it launches in any direction.</summary>
public sealed class MissileFighterController(AircraftSettings settings) : FighterController(settings)
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_MissileFighter;

    protected override float ArcInDegrees => 180;

    protected override IReadOnlyList<TargetType> Prey => [TargetType.Aircraft, TargetType.Ships];

    protected override ManualDetectorProvider CreateDetector(
        TargetDetectorFactory detectors, ITransform transform, IRangeCalculator rangeCalculator) =>
        detectors.CreateEnemyShipAndAircraftTargetDetector(transform, EnemyFollowDetectionRangeInM, rangeCalculator);
}
