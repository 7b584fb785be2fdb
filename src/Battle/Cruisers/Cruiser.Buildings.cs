/*
 * Places buildings on the cruiser's slots and reports their start, completion and loss. Both ways
 * of building share the same path: PutOnSlot activates the building, gives it to the slot and
 * subscribes to it, then StartConstruction begins the work and raises BuildingStarted. Drone
 * numbers and build time are adjusted between these two steps. Once a building is destroyed or the
 * cruiser forgets it, its handlers are removed.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Cruisers;

// Buildings are placed on slots. Whoever places one has chosen a free slot that fits.
public partial class Cruiser
{
    private IDoubleClickHandler<IBuilding> _buildingDoubleClickHandler = null!;

    public event EventHandler<BuildingStartedEventArgs>? BuildingStarted;

    public event EventHandler<BuildingCompletedEventArgs>? BuildingCompleted;

    public event EventHandler<BuildingDestroyedEventArgs>? BuildingDestroyed;

    public IBuildableWrapper<IBuilding>? SelectedBuildingPrefab { get; set; }

    /// <summary>
    /// The prefab stays selected afterwards, so a later ConstructSelectedBuilding without a new
    /// choice builds the same kind again.
    /// </summary>
    public IBuilding ConstructBuilding(
        IBuildableWrapper<IBuilding> buildingPrefab, Slot slot, bool ignoreBuildTime = false, bool ignoreDroneRequirement = false)
    {
        SelectedBuildingPrefab = buildingPrefab;
        return ConstructSelectedBuilding(slot, ignoreBuildTime, ignoreDroneRequirement);
    }

    /// <summary>
    /// Throws if no prefab has been selected, before the slot is touched.
    /// </summary>
    public IBuilding ConstructSelectedBuilding(
        Slot slot, bool ignoreBuildTime = false, bool ignoreDroneRequirement = false, float droneCostMultiplier = 1)
    {
        IBuilding building = PrefabFactory.CreateBuilding(
            SelectedBuildingPrefab ?? throw new InvalidOperationException("No building has been chosen."));
        PutOnSlot(building, slot);
        if (ignoreDroneRequirement)
        {
            // The same work for a single drone.
            building.BuildTimeInS *= building.NumOfDronesRequired;
            // Must come after the multiplication, which needs the old number: 30 seconds with 4
            // drones becomes 120 seconds with 1.
            building.NumOfDronesRequired = 1;
        }

        // Applied after the reduction to a single drone, so the multiplier works on the reduced
        // requirement.
        building.ApplyDroneCostMultiplier(droneCostMultiplier);
        StartConstruction(building, slot);
        // Finishing comes after the start, so listeners hear BuildingStarted before the building
        // is completed.
        if (ignoreBuildTime)
            building.FinishConstruction();
        return building;
    }

    /// <summary>Begins a building at the cost that the device that simulates has found.</summary>
    public void ShowConstruction(IBuilding building, Slot slot, int numOfDronesRequired)
    {
        // Leaves SelectedBuildingPrefab alone, so the player's current choice is not disturbed.
        // The drone number is set before the work starts and replaces the building's own.
        PutOnSlot(building, slot);
        building.NumOfDronesRequired = numOfDronesRequired;
        StartConstruction(building, slot);
    }

    private void PutOnSlot(IBuilding building, Slot slot)
    {
        building.Activate(new BuildingActivationArgs(
            this, _enemyCruiser, CruiserSpecificFactories, slot, _buildingDoubleClickHandler));
        slot.SetBuilding(building);
        // Attached before construction starts, so that even a building finished at once is
        // reported.
        building.CompletedBuildable += OnBuildingCompleted;
        building.Destroyed += OnBuildingDestroyed;
    }

    private void StartConstruction(IBuilding building, Slot slot)
    {
        building.StartConstruction();
        _helper.OnBuildingConstructionStarted(building, SlotAccessor, SlotHighlighter);
        BuildingStarted?.Invoke(this, new BuildingStartedEventArgs(building));
        slot.ControlBuildingPlacementFeedback(active: true);
    }

    private void OnBuildingCompleted(object? sender, EventArgs e)
    {
        IBuilding building = (IBuilding)sender!;
        building.CompletedBuildable -= OnBuildingCompleted;
        BuildingCompleted?.Invoke(this, new BuildingCompletedEventArgs(building));
    }

    private void OnBuildingDestroyed(object? sender, DestroyedEventArgs e)
    {
        IBuilding building = (IBuilding)e.DestroyedTarget;
        // Detached before the event is raised, so this cruiser reports the loss of a building
        // once.
        Forget(building);
        BuildingDestroyed?.Invoke(this, new BuildingDestroyedEventArgs(building));
    }

    /// <summary>
    /// Stops listening without raising BuildingDestroyed. Forget only detaches handlers and leaves
    /// AliveBuildings unchanged, which is why the list can be walked directly.
    /// </summary>
    private void ForgetBuildings()
    {
        foreach (IBuilding building in BuildingMonitor.AliveBuildings)
            Forget(building);
    }

    private void Forget(IBuilding building)
    {
        building.CompletedBuildable -= OnBuildingCompleted;
        building.Destroyed -= OnBuildingDestroyed;
    }
}
