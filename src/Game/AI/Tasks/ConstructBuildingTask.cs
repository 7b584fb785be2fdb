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

    /// <summary>A building for which the drones are gone gives up its turn to those that may bring them back. It goes on when they do.</summary>
    public bool Resume()
    {
        if (parentCruiser.DroneManager.CanSupportDroneConsumer(_building!.NumOfDronesRequired))
            return true;

        LetGo();
        return false;
    }

    public override string ToString() => $"{base.ToString()}  building to consruct: {buildingToConstruct}";

    private void OnEnded(object? sender, EventArgs e)
    {
        LetGo();
        Completed?.Invoke(this, EventArgs.Empty);
    }

    private void LetGo()
    {
        _building!.CompletedBuildable -= OnEnded;
        _building.Destroyed -= OnEnded;
    }
}

/// <summary>A piece of the opponent's work.</summary>
public interface ITask
{
    event EventHandler? Completed;

    /// <returns>False if the work can't begin, which counts as its completion.</returns>
    bool Start();

    void Stop();

    /// <returns>False if the work can't go on in its turn, which counts as its completion.</returns>
    bool Resume();
}
