using Ironwake.Engine;

namespace Ironwake.Cruisers.Slots;

/// <summary>Tells whether the player is dragging a building from the menu to the cruiser.</summary>
public sealed class BuildableClickAndDrag : SceneComponent
{
    public bool ClickAndDraging { get; set; }
}
