using Ironwake.Buildables;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Static;
using Ironwake.Projectiles;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Tests;

public sealed class ReplicationTests : DuelFixture
{
    [Fact]
    public void TheGuestSeesATurretAShipAndAMissile()
    {
        StartBattle();
        Guest.Do(_ => FactoryProvider.Orders.PlaceBuilding(
            FreeSlotFor(Right, StaticPrefabKeys.Buildings.ShipTurret), PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeys.Buildings.ShipTurret)));
        RunUntil(() => Guest.Ask(_ => Right.BuildingMonitor.AliveBuildings is [{ BuildableState: BuildableState.Completed }]), seconds: 30);

        Host.Do(_ => Launch(Left, StaticPrefabKeys.Units.AttackBoat, x: 5));
        Run(Moment);
        Assert.Equal(1, Guest.Ask(_ => Left.UnitMonitor.AliveUnits.Count));
        RunUntil(() => Guest.Ask(game => game.Host.Scenes.Active.Find<ProjectileController>() is not null), seconds: 30);
        RunUntil(() => Guest.Ask(_ => Left.UnitMonitor.AliveUnits.Count == 0), seconds: 30);

        Host.Do(_ => Build(Left, StaticPrefabKeys.Buildings.MissilePod));
        RunUntil(() => Guest.Ask(game => game.Host.Scenes.Active.Find<GuidedProjectile>()?.Position.X > 0), seconds: 30);
        RunUntil(() => Guest.Ask(_ => !Right.IsFullHealth || Right.BuildingMonitor.AliveBuildings.Count == 0), seconds: 60);
    }
}
