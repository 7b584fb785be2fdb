using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine.Network;
using Ironwake.PvP.Battle;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Replication;

/// <summary>
/// Gives the guest the construction of a building or unit. The guest runs the same life cycle, so sounds, smoke, boosts
/// and fog follow by themselves.
/// </summary>
public abstract class PvPBuildable(IBuildable buildable) : PvPTarget((Target)buildable)
{
    private const float ProgressSteps = byte.MaxValue;

    private NetCall _completed = null!;

    /// <summary>On the guest: the host has ended this life, by whatever means.</summary>
    public abstract void Release();

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => (byte)(buildable.BuildProgress * ProgressSteps), ShowProgress);
        _completed = registry.ToGuests(ShowCompletion);
        buildable.CompletedBuildable += OnCompleted;
    }

    protected virtual void ShowCompletion()
    {
        // Damage that was done meanwhile isn't made good.
        buildable.FinishConstruction();
        ShowHealth();
    }

    protected override void OnDestroyed() =>
        PvPBattleSceneGodServer.AddLoss(buildable.ParentCruiser!, buildable.TargetType, (int)(buildable.BuildProgress * buildable.CostInDroneS));

    protected void DespawnOnHost(object? sender, EventArgs e)
    {
        if (IsHost)
            Object.Despawn(destroy: false);
    }

    private void ShowProgress(byte steps)
    {
        if (buildable.BuildableState != BuildableState.Completed)
            buildable.ShowBuildProgress(steps / ProgressSteps);
    }

    private void OnCompleted(object? sender, EventArgs e)
    {
        if (IsHost)
            _completed.Send();
    }
}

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

/// <summary>Gives the guest what a factory makes, and whether it rests. Its units come by themselves.</summary>
public sealed class PvPFactory(Factory building, PvPPrefabFactory factory) : PvPBuilding(building, factory)
{
    private NetCall<string> _newUnitChosen = null!;

    protected override void RegisterNetwork(NetRegistry registry)
    {
        base.RegisterNetwork(registry);
        registry.Poll(() => building.IsUnitPaused.Value, ShowPause);
        _newUnitChosen = registry.ToGuests<string>(ShowChoice);
        building.NewUnitChosen += OnNewUnitChosen;
    }

    private void OnNewUnitChosen(object? sender, EventArgs e)
    {
        if (IsHost)
            _newUnitChosen.Send(building.UnitWrapper!.Buildable.PrefabName);
    }

    private void ShowChoice(string unit)
    {
        UnitKey key = PvPStaticPrefabKeys.PvPUnits.FirstOrDefault(key => key.PrefabName == unit && key.UnitCategory == building.UnitCategory)
            ?? throw new NetProtocolException("The unit is none that the factory makes.");
        building.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(key));
        Drones.Show();
    }

    private void ShowPause(bool isPaused)
    {
        if (isPaused)
            building.PauseBuildingUnit();
        else
            building.ResumeBuildingUnit();
    }
}

/// <summary>Gives the guest the number of drones at one piece of work. The drones that are seen follow from it.</summary>
internal sealed class PvPDrones
{
    /// <summary>More than any hull can get. Each one is an object on the guest.</summary>
    private const int MostDrones = 400;

    private readonly Func<IDroneConsumer?> _findWork;
    private readonly NetVar<int> _numOfDrones;

    public PvPDrones(NetRegistry registry, Func<IDroneConsumer?> findWork)
    {
        _findWork = findWork;
        _numOfDrones = registry.Poll(() => findWork()?.NumOfDrones ?? 0, _ => Show());
    }

    public static int Limit(int numOfDrones) => Math.Clamp(numOfDrones, 0, MostDrones);

    /// <summary>Call it also when other work has taken the place of the last: the number may have stayed the same.</summary>
    public void Show()
    {
        // The number may be meant for work of which the guest is about to hear.
        int numOfDrones = Limit(_numOfDrones.Value);
        if (_findWork() is { } work)
            work.NumOfDrones = numOfDrones < work.NumOfDronesRequired ? 0 : numOfDrones;
    }
}
