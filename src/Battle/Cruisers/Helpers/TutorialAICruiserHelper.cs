using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Leaves camera and menus to the tutorial.</summary>
public sealed class TutorialAICruiserHelper : ICruiserHelper
{
    public void FocusCameraOnCruiser() { }

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
    }
}
