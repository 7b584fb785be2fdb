using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.UI.Cameras;

namespace Ironwake.Cruisers.Helpers;

/// <summary>Shows the opponent's cruiser when it is tapped. What it builds concerns no menu.</summary>
public sealed class AICruiserHelper(ICruiser cruiser, ICameraFocuser cameraFocuser) : ICruiserHelper
{
    public void FocusCameraOnCruiser() => cameraFocuser.FocusOnCruiser(cruiser);

    public void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter)
    {
    }
}
