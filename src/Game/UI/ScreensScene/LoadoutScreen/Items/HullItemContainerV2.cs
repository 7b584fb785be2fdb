/*
 * Answers for one hull, by its tile's key, whether it is unlocked and whether it is new; MakeOld
 * takes the key off the list that IsNew reads.
 */
namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Holds the tile of a hull.</summary>
public sealed class HullItemContainerV2 : ItemContainer
{
    public required HullButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.UnlockedHulls.Contains(Tile.HullKey);

    protected override bool IsNew => Game.NewHulls.Items.Contains(Tile.HullKey);

    protected override void MakeOld() => Game.NewHulls.RemoveItem(Tile.HullKey);
}
