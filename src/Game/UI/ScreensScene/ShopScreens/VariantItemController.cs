using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A variant on offer: its building or unit, with the sign of its kind.</summary>
public sealed class VariantItemController : ShopItemController
{
    public required Image ParentImage { get; init; }

    public required Image VariantImage { get; init; }

    public VariantData Data => StaticData.Variants[Index];

    protected override void Show(int position)
    {
        ParentImage.Sprite = VariantCatalog.GetParentSprite(Index);
        VariantImage.Sprite = VariantCatalog.GetSprite(Index);
        ItemName.Text = GauntletVariantDisplay.FormatItemName(VariantCatalog.GetParentLocalizedName(Index), Index);
    }
}
