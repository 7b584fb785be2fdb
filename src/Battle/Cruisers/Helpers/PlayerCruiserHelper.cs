using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.Cameras;
using Ironwake.Utils.Factories;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Lets the player place the same building again as long as there is room.</summary>
public sealed class PlayerCruiserHelper(ICruiser cruiser, IBattleSelection uiManager, ICameraFocuser cameraFocuser) : ICruiserHelper
{
    public void FocusCameraOnCruiser() => cameraFocuser.FocusOnCruiser(cruiser);

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
        ISlotSpecification slots = buildingStarted.SlotSpecification;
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
