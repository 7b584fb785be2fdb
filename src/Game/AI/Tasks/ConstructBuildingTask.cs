using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.Tasks;

/// <summary>
/// Places a building, and lasts until that is completed or destroyed. The drones go on with it whether the task is stopped or not.
/// If the only free slot is under fire, the task waits until that may be over.
/// </summary>
public sealed class ConstructBuildingTask(IPrefabKey buildingToConstruct, ICruiserController parentCruiser, IDeferrer deferrer) : ITask
{
    private const float PauseUnderFireInS = 2;

    private IBuildable? _building;

    public event EventHandler? Completed;

    public bool Start()
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(buildingToConstruct);
        if (!BuildingTemplates.CanBegin(parentCruiser, template.Buildable))
            return false;

        Slot slot = parentCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification);
        if (slot.IsUnderFire)
        {
            deferrer.Defer(TryAgain, PauseUnderFireInS);
            return true;
        }

        _building = parentCruiser.ConstructBuilding(template, slot);
        _building.CompletedBuildable += OnEnded;
        _building.Destroyed += OnEnded;
        return true;
    }

    public void Stop() { }

    public void Resume() { }

    public override string ToString() => $"{base.ToString()}  building to consruct: {buildingToConstruct}";

    private void TryAgain()
    {
        if (!Start())
            Completed?.Invoke(this, EventArgs.Empty);
    }

    private void OnEnded(object? sender, EventArgs e)
    {
        _building!.CompletedBuildable -= OnEnded;
        _building.Destroyed -= OnEnded;
        Completed?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>A piece of the opponent's work.</summary>
public interface ITask
{
    event EventHandler? Completed;

    /// <returns>False if the work can't begin, which counts as its completion.</returns>
    bool Start();

    void Stop();

    void Resume();
}
