using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Tactical;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Orders;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Replication;

/// <summary>Puts a building on its slot on the guest, and gives it its drones.</summary>
public class PvPBuilding(Building building, PvPPrefabFactory factory) : PvPBuildable(building)
{
    private readonly NetVar<(SlotId Slot, int NumOfDronesRequired)> _placement = new();
    private IDroneConsumer? _repair;

    private protected PvPDrones Drones { get; private set; } = null!;

    /// <summary>On the host, before the spawn.</summary>
    public void NotePlacement() =>
        _placement.Value = (building.ParentCruiser!.SlotAccessor.GetSlot(building)!.Id, building.NumOfDronesRequired);

    public override void Release()
    {
        if (building.ParentCruiser is not null)
            building.ShowDestruction(wasShotDown: false);
    }

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Add(_placement);
        Drones = new PvPDrones(registry, () => building.DroneConsumer);
        _ = new PvPDrones(registry, () => _repair);
        if (building is DroneProvider provider)
            registry.Poll(() => provider.TotalDronesProvided, total => provider.ShowDronesProvided(PvPDrones.Limit(total)));

        building.Deactivated += DespawnOnHost;
        if (building is SatelliteLauncherController launcher)
            launcher.Launching += (_, e) => factory.Spawn(e.StartedUnit);
    }

    protected override void OnNetworkSpawn()
    {
        if (IsGuest)
            ShowPlacement(_placement.Value.Slot, _placement.Value.NumOfDronesRequired);
        _repair = building.ParentCruiser!.RepairManager.FindDroneConsumer(building);
    }

    private void ShowPlacement(SlotId place, int numOfDronesRequired)
    {
        Cruiser cruiser = factory.CruiserOf(place.Side);
        if (cruiser.IsDestroyed || numOfDronesRequired < 1
            || cruiser.SlotAccessor.FindSlot(place) is not { IsFree: true } slot || slot.Type != building.SlotSpecification.SlotType)
        {
            throw new NetProtocolException($"{building.PrefabName} can't stand on {place}.");
        }

        cruiser.ShowConstruction(building, slot, numOfDronesRequired);
    }
}
