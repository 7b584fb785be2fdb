using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A captain on offer.</summary>
public sealed class CaptainItemController : ShopItemController
{
    public required Image CaptainImage { get; init; }

    public CaptainData Data => StaticData.Captains[Index];

    protected override void Show(int position)
    {
        CaptainImage.Sprite = DisplayCatalogProvider.GetCaptain(Index)?.Sprite;
        ItemName.Text = LocTableCache.CommonTable.GetString(Data.NameStringKeyBase);
    }
}
