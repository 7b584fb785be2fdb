using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Climbs straight up and patrols above the middle of the sea. It is its launcher that lifts the fog.</summary>
public sealed class SpySatelliteController(AircraftSettings settings) : SatelliteController(settings)
{
    protected override IList<IPatrolPoint> GetPatrolPoints() =>
        ClimbAndPatrol(AircraftProvider.SpySatellitePatrolPoints(Position, CruisingAltitudeInM));
}
