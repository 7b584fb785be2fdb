/*
 * Pits a ship factory on the left against a gunship factory, reusing the base match-up and
 * overriding two steps of its Initialise.
 */
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing.Units;

/// <summary>Ships sail under the gunships that guard an air factory. Both sides begin at once.</summary>
internal sealed class ShipVsGunshipBalancingTest(Stage stage, UnitKey ship)
    : FactoryVsFactoryTest(stage, ship, StaticPrefabKeys.Units.Gunship)
{
    private const float GUNSHIP_CRUISING_ALTITUDE_IN_M = 10;
    private const float GUNSHIP_PATROLLING_RANGE_IN_M = 20;

    protected override AircraftProvider CreateAircraftProvider(Helper helper, ICruiser parent, ICruiser enemy)
    {
        // From above the parent the patrol runs 20 m to the left, towards the ships' factory.
        Vector2 home = parent.Position with { Y = GUNSHIP_CRUISING_ALTITUDE_IN_M };
        return helper.CreateAircraftProvider(gunshipPatrolPoints: [home, home - new Vector2(GUNSHIP_PATROLLING_RANGE_IN_M, 0)]);
    }

    /// <summary>
    /// Replaces the base's delay for the cheaper unit.
    /// </summary>
    protected override float FindWaitInS(UnitKey unit, UnitKey enemyUnit) => 0;
}
