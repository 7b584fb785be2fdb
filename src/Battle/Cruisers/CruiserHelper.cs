using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;

namespace Ironwake.Cruisers;

/// <summary>What differs between the player's cruiser, the opponent's and those of the tutorial.</summary>
public interface ICruiserHelper
{
    void FocusCameraOnCruiser();

    void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter);
}

/// <summary>Lets the player place the same building again as long as there is room.</summary>
public sealed class PlayerCruiserHelper(ICruiser cruiser, IBattleSelection uiManager, ICameraFocuser cameraFocuser) : ICruiserHelper
{
    public void FocusCameraOnCruiser() => cameraFocuser.FocusOnCruiser(cruiser);

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
        SlotSpecification slots = buildingStarted.SlotSpecification;
        bool isRoomLeft = slotAccessor.IsSlotAvailableForPlayer(slots);

        // While an order is on its way to the device that simulates, the player may choose something else.
        if (!FactoryProvider.Role.IsSimulating && (isRoomLeft || !slotHighlighter.IsHighlighting(slots.SlotType)))
            slotHighlighter.HighlightAvailableSlotsCurrent();
        else if (isRoomLeft)
            slotHighlighter.HighlightAvailableSlots(slots);
        else
            uiManager.HideCurrentlyShownMenu();
    }
}

/// <summary>Shows the opponent's cruiser when it is tapped. What it builds concerns no menu.</summary>
public sealed class AICruiserHelper(ICruiser cruiser, ICameraFocuser cameraFocuser) : ICruiserHelper
{
    public void FocusCameraOnCruiser() => cameraFocuser.FocusOnCruiser(cruiser);

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
    }
}

/// <summary>Leaves the camera to the tutorial, and closes the menu after each building for the next step.</summary>
public sealed class TutorialPlayerCruiserHelper(IBattleSelection uiManager) : ICruiserHelper
{
    public void FocusCameraOnCruiser() { }

    public void OnBuildingConstructionStarted(
        IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter) =>
        uiManager.HideCurrentlyShownMenu();
}

/// <summary>Leaves camera and menus to the tutorial.</summary>
public sealed class TutorialAICruiserHelper : ICruiserHelper
{
    public void FocusCameraOnCruiser() { }

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
    }
}
