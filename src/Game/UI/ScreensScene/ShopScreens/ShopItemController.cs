using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A tile of the shop.</summary>
public abstract class ShopItemController : SceneComponent
{
    public required CanvasGroupButton ClickingArea { get; init; }

    public required SceneObject OwnedItemMark { get; init; }

    public required Label ItemName { get; init; }

    /// <summary>The item's place in the catalogue.</summary>
    public int Index { get; private set; }

    /// <summary>Makes the tile that of an item.</summary>
    /// <param name="position">Its place among the tiles.</param>
    public void StaticInitialise(SingleSoundPlayer soundPlayer, Action onClicked, int index, int position, bool isOwned)
    {
        Index = index;
        OwnedItemMark.IsActive = isOwned;
        ClickingArea.Initialise(soundPlayer, onClicked);
        Show(position);
    }

    protected abstract void Show(int position);
}
