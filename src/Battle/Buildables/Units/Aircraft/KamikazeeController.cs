using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>A flying bomb: it climbs to a bomber's height and dives at the enemy cruiser from there.</summary>
public sealed class KamikazeeController(AircraftSettings settings) : AircraftController(settings)
{
    protected override bool UsesCruiseWobble => true;

    protected override IList<IPatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM), DiveAtEnemyCruiser);
}
