using Ironwake.Data;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>A hull on offer, plain or in a body kit.</summary>
public sealed class GauntletInterstitialHullButton : GauntletCell
{
    private static LocTable Texts => LocTableCache.CommonTable;

    public static string ResolveName(GauntletShopOffer offer)
    {
        string hull = DisplayCatalogProvider.GetHullLocalizedName(offer.Hull);
        if (FindBodykit(offer) is not { } bodykit)
            return hull;

        string kit = Texts.GetString(bodykit.NameStringKeyBase);
        return kit.Contains(hull, StringComparison.OrdinalIgnoreCase) ? kit : $"{hull} {kit}";
    }

    public static string ResolveDescription(GauntletShopOffer offer)
    {
        if (FindBodykit(offer) is { } bodykit)
            return Texts.GetString(bodykit.DescriptionKeyBase);

        return GetDisplayEntry(offer) is { NameKey.Length: > 0 } hull ? Texts.GetString($"Cruisers/{hull.NameKey}Description") : "";
    }

    public static Sprite? ResolveImage(GauntletShopOffer offer) =>
        DisplayCatalogProvider.GetBodykit(offer.BodykitIndex)?.Sprite ?? GetDisplayEntry(offer)?.Sprite;

    public static HullDisplayEntry? GetDisplayEntry(GauntletShopOffer offer) => DisplayCatalogProvider.GetHull(offer.Hull?.PrefabPath);

    public void Bind(GauntletShopOffer offer)
    {
        NameLabel.Text = ResolveName(offer);
        Image.Sprite = ResolveImage(offer);
    }

    private static BodykitData? FindBodykit(GauntletShopOffer offer) => StaticData.Bodykits.ElementAtOrDefault(offer.BodykitIndex);
}
