namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>Holds the tile of a heckle. There is one only for what the player has bought, and that is never new.</summary>
public sealed class HeckleItemContainerV2 : ItemContainer
{
    public required HeckleButtonV2 Tile { get; init; }

    protected override ItemButton ItemButton => Tile;

    protected override bool IsUnlocked => true;

    protected override bool IsNew => false;

    protected override void MakeOld() { }
}
