using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Cruisers;

/// <summary>What differs between the player's cruiser, the opponent's and those of the tutorial.</summary>
public interface ICruiserHelper
{
    void FocusCameraOnCruiser();

    void OnBuildingConstructionStarted(IBuilding buildingStarted, SlotAccessor slotAccessor, SlotHighlighter slotHighlighter);
}
