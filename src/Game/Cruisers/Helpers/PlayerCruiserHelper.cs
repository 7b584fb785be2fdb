using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.BattleScene.Manager;
using Ironwake.UI.Cameras;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Lets the player place the same building again as long as there is room.</summary>
public sealed class PlayerCruiserHelper(ICruiser cruiser, UIManager uiManager, ICameraFocuser cameraFocuser) : ICruiserHelper
{
    public void FocusCameraOnCruiser() => cameraFocuser.FocusOnCruiser(cruiser);

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
        if (slotAccessor.IsSlotAvailableForPlayer(buildingStarted.SlotSpecification))
            slotHighlighter.HighlightAvailableSlots(buildingStarted.SlotSpecification);
        else
            uiManager.HideCurrentlyShownMenu();
    }
}
