using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.UI;
using Ironwake.Utils.Localisation;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>All of the shop's body kits and all kinds of variant, each on one sheet. Draw them large.</summary>
internal sealed class GoodsSheets : ScreenFamily
{
    private const float CaptionHeight = 20;

    private static readonly Vector2 BodykitCell = new(236, 131);
    private static readonly Vector2 VariantCell = new(628, 252);

    public override IEnumerable<TestScene> Describe() => [Screen("Sheets/Bodykits", ShowBodykits), Screen("Sheets/Variants", ShowVariants)];

    private static RectTransform AddSheet(GalleryStage stage, Vector2 cell, float gap)
    {
        DisplayCatalogProvider.EnsureLoaded();
        return stage.Canvas.AddRect("Goods").Sized(GameScreen.DesignSize.X, GameScreen.DesignSize.Y).AsGrid(cell, gap);
    }

    private static void ShowBodykits(GalleryStage stage)
    {
        RectTransform sheet = AddSheet(stage, BodykitCell, gap: 4);
        foreach (BodykitData bodykit in StaticData.Bodykits)
        {
            RectTransform cell = sheet.AddRect(bodykit.NameStringKeyBase);
            cell.AddPlace("Sea", Skies.Morning, new PlaceView { Height = BodykitCell.Y, Horizon = 0.8f })
                .AddHull(null, x: 0, length: BodykitCell.X - Theme.ZoneGap)
                .ShowWearing(StaticData.HullKeys.First(hull => StaticPrefabKeys.Hulls.GetHullType(hull) == bodykit.CruiserType), bodykit.Index);
            cell.AddText("Name", Theme.Caption.Centred().Shrinking()).Pin(Anchor.Bottom, Vector2.Zero, BodykitCell with { Y = CaptionHeight })
                .Text = $"{bodykit.Index} {LocTableCache.CommonTable.GetString(bodykit.NameStringKeyBase)}";
        }
    }

    private static void ShowVariants(GalleryStage stage)
    {
        RectTransform sheet = AddSheet(stage, VariantCell, Theme.Gap);
        foreach (VariantData variant in StaticData.Variants.Where(variant => !variant.IsSpare)
            .DistinctBy(variant => variant.VariantNameStringKeyBase))
        {
            Image cell = sheet.AddPanel(variant.VariantNameStringKeyBase).AsRow(Theme.ZoneGap, Theme.PanelPadding);
            Disc disc = new(cell, "Disc", VariantCell.Y - 2 * Theme.PanelPadding);
            disc.Picture.Sprite = VariantCatalog.GetParentSprite(variant.Index);
            VariantBadge.AddTo(disc.Root, Theme.SmallButtonHeight).Sprite = VariantCatalog.GetSprite(variant.Index);

            RectTransform words = cell.AddColumn("Words").Growing();
            words.AddText("Name", TextKey.Common(variant.VariantNameStringKeyBase), Theme.ItemName);
            words.AddText("Description", TextKey.Common(variant.VariantDescriptionStringKeyBase), Theme.Body.Minor());
        }
    }
}
