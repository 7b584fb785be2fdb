using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Rises straight up, crosses the sea and patrols above the enemy cruiser, shooting at whatever it passes.</summary>
public class SteamCopterController(AircraftSettings settings) : AircraftController(settings)
{
    // It has no launcher to get clear of.
    protected override IList<IPatrolPoint> GetPatrolPoints() =>
        ClimbAndPatrol(AircraftProvider.DeathstarPatrolPoints(Position, CruisingAltitudeInM).Skip(1));
}
