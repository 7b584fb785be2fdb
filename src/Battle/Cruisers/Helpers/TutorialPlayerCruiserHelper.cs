using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Leaves the camera to the tutorial, and closes the menu after each building for the next step.</summary>
public sealed class TutorialPlayerCruiserHelper(IBattleSelection uiManager) : ICruiserHelper
{
    public void FocusCameraOnCruiser() { }

    public void OnBuildingConstructionStarted(
        IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter) =>
        uiManager.HideCurrentlyShownMenu();
}
