using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.BattleScene.Manager;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Leaves the camera to the tutorial, and closes the menu after each building for the next step.</summary>
public sealed class TutorialPlayerCruiserHelper(UIManager uiManager) : ICruiserHelper
{
    public void FocusCameraOnCruiser() { }

    public void OnBuildingConstructionStarted(
        IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter) =>
        uiManager.HideCurrentlyShownMenu();
}
