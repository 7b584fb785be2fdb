using Ironwake.Buildables;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Projectiles;

namespace Ironwake.Utils.BattleScene;

/// <summary>Stops the fighting when a battle is decided.</summary>
public static class BattleFreeze
{
    public static void Apply(Cruiser winner, Cruiser loser)
    {
        // First, or the fog would lift with what is destroyed here.
        winner.DisposeFogOfWarManager();
        loser.DisposeFogOfWarManager();

        winner.MakeInvincible();
        DestroyBuildables(loser);
        foreach (ShipController ship in winner.UnitMonitor.AliveUnits.OfType<ShipController>())
        {
            ship.DisableMovement();
            ship.StopMoving();
        }

        foreach (SmartMissileController missile in GameHost.Current.Scenes.FindAll<SmartMissileController>())
            missile.IsEnabled = false;
    }

    public static void DestroyBuildables(Cruiser cruiser)
    {
        DestroyAll([.. cruiser.BuildingMonitor.AliveBuildings]);
        DestroyAll([.. cruiser.UnitMonitor.AliveUnits]);
    }

    private static void DestroyAll(ITarget[] targets)
    {
        foreach (ITarget target in targets)
        {
            // The end of one may take others along.
            if (!target.IsDestroyed)
                target.Destroy();
        }
    }
}
