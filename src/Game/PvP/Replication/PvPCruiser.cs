using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;

namespace Ironwake.PvP.Replication;

/// <summary>Gives the guest a cruiser's crew and the repair of its hull.</summary>
public sealed class PvPCruiser(Cruiser cruiser, PvPPrefabFactory factory) : PvPTarget(cruiser)
{
    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        CruiserStatus status = cruiser.Status;
        registry.Poll(() => status.NumOfDrones.Value, ShowNumOfDrones);
        registry.Poll(() => status.AreDronesIdle.Value, areIdle => status.AreDronesIdle.Value = areIdle);
        registry.Poll(() => status.IsPopulationLimitReached.Value, isReached => status.IsPopulationLimitReached.Value = isReached);
        _ = new PvPDrones(registry, () => cruiser.RepairManager.FindDroneConsumer(cruiser));
    }

    protected override void OnNetworkSpawn()
    {
        if (IsGuest)
        {
            cruiser.Destroyed += TakeBuildingsAlong;
            return;
        }

        cruiser.BuildingStarted += (_, e) => factory.Spawn(e.StartedBuilding);
        cruiser.UnitMonitor.UnitStarted += (_, e) => factory.Spawn(e.StartedUnit);
    }

    protected override void OnDestroyed() => PvPBattleSceneGodServer.AddLoss(cruiser, (int)cruiser.MaxHealth);

    private void ShowNumOfDrones(int numOfDrones) =>
        cruiser.Status.NumOfDrones.Value = cruiser.DroneManager.NumOfDrones = PvPDrones.Limit(numOfDrones);

    /// <summary>They hang on the hull, and are gone with it before the host's word of them comes.</summary>
    private void TakeBuildingsAlong(object? sender, DestroyedEventArgs e)
    {
        foreach (Building building in cruiser.BuildingMonitor.AliveBuildings.OfType<Building>().ToList())
            building.ShowDestruction(wasShotDown: false);
    }
}
