using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Threading;

namespace Ironwake.AI.Tasks;

/// <summary>
/// Places a building, and lasts until that is completed or destroyed. The drones go on with it whether the task is stopped or not.
/// Where it was shot down half built the next would meet the same end, so the task lasts until the danger may be over.
/// </summary>
public sealed class ConstructBuildingTask(IPrefabKey buildingToConstruct, ICruiserController parentCruiser, IDeferrer deferrer) : ITask
{
    public const float PauseAfterUnfinishedLossInS = 20;

    private IBuildable? _building;

    public event EventHandler? Completed;

    public bool Start()
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(buildingToConstruct);
        if (!BuildingTemplates.CanBegin(parentCruiser, template.Buildable))
            return false;

        _building = parentCruiser.ConstructBuilding(template, parentCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification));
        _building.CompletedBuildable += OnCompleted;
        _building.Destroyed += OnDestroyed;
        return true;
    }

    public void Stop() { }

    public void Resume() { }

    public override string ToString() => $"{base.ToString()}  building to consruct: {buildingToConstruct}";

    private void OnCompleted(object? sender, EventArgs e)
    {
        StopListening();
        Completed?.Invoke(this, EventArgs.Empty);
    }

    private void OnDestroyed(object? sender, DestroyedEventArgs e)
    {
        StopListening();
        deferrer.Defer(() => Completed?.Invoke(this, EventArgs.Empty), PauseAfterUnfinishedLossInS);
    }

    private void StopListening()
    {
        _building!.CompletedBuildable -= OnCompleted;
        _building.Destroyed -= OnDestroyed;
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
