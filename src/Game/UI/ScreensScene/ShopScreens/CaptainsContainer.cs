using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.ProfileScreen;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells captains. The chosen one steps forward.</summary>
public sealed class CaptainsContainer() : ShopContainer<CaptainItemController>(ShopItemKind.Captain, "CaptainsShopHelp")
{
    public required Image CaptainImage { get; init; }

    public required Label CaptainName { get; init; }

    public required Label CaptainDescription { get; init; }

    public required CaptainPreview Preview { get; init; }

    protected override bool HasPicture(int index) => DisplayCatalogProvider.GetCaptain(index)?.Sprite is not null;

    protected override void ShowDetails(CaptainItemController tile)
    {
        CaptainImage.Sprite = tile.CaptainImage.Sprite;
        CaptainName.Text = tile.ItemName.Text;
        CaptainDescription.Text = Common(tile.Data.DescriptionKeyBase);
        Preview.ShowAsync(tile.Index).Forget("Showing a captain on offer");
    }

    protected override void OnDisabled() => Preview.Remove();
}
