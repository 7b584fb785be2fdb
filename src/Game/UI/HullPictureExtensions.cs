using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

public static class HullPictureExtensions
{
    /// <summary>Shows the hull plain if the number isn't that of one of its body kits.</summary>
    public static void ShowWearing(this IHullPicture picture, HullKey hull, int bodykitIndex)
    {
        bool fits = LoadoutCatalogLookup.TryGetBodykitHullType(bodykitIndex, out var hullType) && hullType == StaticPrefabKeys.Hulls.GetHullType(hull);
        picture.Show(hull, fits ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(bodykitIndex)) : null);
    }
}
