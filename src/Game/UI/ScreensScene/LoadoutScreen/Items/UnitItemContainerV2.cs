namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Holds the tile of a unit.</summary>
public sealed class UnitItemContainerV2 : ItemContainer
{
    public required UnitButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => Game.IsUnitUnlocked(Tile.UnitKey);

    protected override bool IsNew => Game.NewUnits.Items.Contains(Tile.UnitKey);

    protected override void MakeOld() => Game.NewUnits.RemoveItem(Tile.UnitKey);
}
