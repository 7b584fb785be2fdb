using Ironwake.Cruisers.Orders;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Factories;

namespace Ironwake.Cruisers.Slots;

// The player taps the place, or drops a building from the menu on it.
public partial class Slot : IPointerClick, IPointerEnter, IPointerExit, IDrop
{
    private ParticleSystem _buildingPlacementFeedback = null!;

    // The pointer can pass over a hull that is not initialised yet.
    private SceneObject? _buildingPlacementBeacon;
    private DelayedCall? _placementFeedbackEnd;

    public event EventHandler? Clicked;

    public void OnPointerClick(PointerEvent pointer) => OnChosen();

    public void OnDrop(PointerEvent pointer) => OnChosen();

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (SceneObject.Scene?.Find<BuildableClickAndDrag>() is { ClickAndDraging: true })
            _buildingPlacementBeacon?.IsActive = true;
    }

    public void OnPointerExit(PointerEvent pointer) => _buildingPlacementBeacon?.IsActive = false;

    /// <summary>Shows for a moment that a building has been placed here, or hides that sign.</summary>
    public void ControlBuildingPlacementFeedback(bool active)
    {
        _buildingPlacementBeacon?.IsActive = false;
        _slotImage.IsActive = active;
        _buildingPlacementFeedback.SceneObject.IsActive = active;
        _placementFeedbackEnd?.Cancel();
        _placementFeedbackEnd = CallAfter(_buildingPlacementFeedback.Settings.DurationInS, StopBuildingPlacementFeedback);
    }

    public void StopBuildingPlacementFeedback()
    {
        _placementFeedbackEnd?.Cancel();
        _buildingPlacementFeedback.SceneObject.IsActive = false;
        _slotImage.IsActive = false;
    }

    private void InitialisePlacementFeedback()
    {
        _buildingPlacementFeedback = _slotImage.GetChild("BuildingPlacedFeedback").GetRequiredComponent<ParticleSystem>();
        _buildingPlacementBeacon = _slotImage.GetChild("BuildingPlacementBeacon");
    }

    private void OnChosen()
    {
        if (IsVisible && IsFree && _parentCruiser.SelectedBuildingPrefab is { } building)
            FactoryProvider.Orders.PlaceBuilding(this, building);

        Clicked?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>Tells whether the player is dragging a building from the menu to the cruiser.</summary>
public sealed class BuildableClickAndDrag : SceneComponent
{
    public bool ClickAndDraging { get; set; }
}
