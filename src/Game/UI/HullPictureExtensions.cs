using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

public static class HullPictureExtensions
{
    /// <summary>Shows the hull plain if the number isn't that of one of its body kits.</summary>
    public static void ShowWearing(this IHullPicture picture, HullKey hull, int bodykitIndex) =>
        picture.Show(hull, FindBodykit(hull, bodykitIndex));

    /// <summary>The body kit with this number, if there is one and it fits the hull.</summary>
    public static Bodykit? FindBodykit(HullKey hull, int index) =>
        LoadoutCatalogLookup.TryGetBodykitHullType(index, out var hullType) && hullType == StaticPrefabKeys.Hulls.GetHullType(hull)
            ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(index))
            : null;
}
