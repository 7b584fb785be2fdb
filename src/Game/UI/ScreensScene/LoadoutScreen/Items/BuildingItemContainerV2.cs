/*
 * Answers for one building, by its tile's key, whether it is unlocked and whether it is new;
 * MakeOld takes the key off the list that IsNew reads.
 */
namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Holds the tile of a building.</summary>
public sealed class BuildingItemContainerV2 : ItemContainer
{
    public required BuildingButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.IsBuildingUnlocked(Tile.BuildingKey);

    protected override bool IsNew => Game.NewBuildings.Items.Contains(Tile.BuildingKey);

    protected override void MakeOld() => Game.NewBuildings.RemoveItem(Tile.BuildingKey);
}
