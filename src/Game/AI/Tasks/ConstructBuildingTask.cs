using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;

namespace Ironwake.AI.Tasks;

/// <summary>Places a building, and lasts until that is completed or destroyed. The drones go on with it whether the task is stopped or not.</summary>
public sealed class ConstructBuildingTask(IPrefabKey buildingToConstruct, ICruiserController parentCruiser) : ITask
{
    private IBuildable? _building;

    public event EventHandler? Completed;

    public bool Start()
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(buildingToConstruct);
        if (!BuildingTemplates.CanBegin(parentCruiser, template.Buildable))
            return false;

        _building = parentCruiser.ConstructBuilding(template, parentCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
        _building.CompletedBuildable += OnEnded;
        _building.Destroyed += OnEnded;
        return true;
    }

    public void Stop() { }

    public void Resume() { }

    public override string ToString() => $"{base.ToString()}  building to consruct: {buildingToConstruct}";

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
