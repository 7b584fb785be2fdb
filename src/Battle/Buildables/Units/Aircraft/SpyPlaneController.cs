using Ironwake.Cruisers.Fog;
using Ironwake.Movement.Velocity;
using Ironwake.Utils;

namespace Ironwake.Buildables.Units.Aircraft;

/// <summary>Circles above its own cruiser and sees through the enemy's fog from there.</summary>
public sealed class SpyPlaneController(AircraftSettings settings) : AircraftController(settings), IFogPiercer
{
    protected override PrefabKeyName Sheet => PrefabKeyName.Unit_SpyPlane;

    protected override bool UsesCruiseWobble => true;

    protected override IList<IPatrolPoint> GetPatrolPoints() =>
        Helper.ConvertVectorsToPatrolPoints(AircraftProvider.SpyPlanePatrolPoints(CruisingAltitudeInM));
}
