using Ironwake.Buildables.Units.Ships;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>A ship sails up to the bow of the enemy cruiser, whatever stands on that, and no further.</summary>
internal class ShipStopsForEnemyCruiserTestGod : TestGodBase
{
    public ShipController Ship => Find<ShipController>();

    protected override void Setup(Helper helper)
    {
        TargetTracker blockedShips = Find<EnemyShipBlockerInitialiser>()
            .Initialise(Right.CruiserSpecificFactories.Targets.TrackerFactory, Faction.Blues);
        Right.ParentCruiser.Answer(cruiser => cruiser.BlockedShipsTracker, blockedShips);
        Begin(Ship, Left);
    }
}
