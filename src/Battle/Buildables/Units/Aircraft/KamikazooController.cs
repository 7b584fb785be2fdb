using Ironwake.Movement.Velocity;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Dives at the enemy cruiser as soon as it has climbed, with its miniguns firing to the last.</summary>
public sealed class KamikazooController(AircraftSettings settings) : AircraftController(settings)
{
    protected override bool FiresWhileDiving => true;

    protected override IList<IPatrolPoint> GetPatrolPoints() =>
        ProcessPatrolPoints(AircraftProvider.BomberPatrolPoints(CruisingAltitudeInM), DiveAtEnemyCruiser);
}
