using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

/// <summary>Keeps a cruiser of a scenery looking like the one in the player's loadout.</summary>
public sealed class PlayerHullPicture(IHullPicture picture) : SceneComponent
{
    private (HullKey? Hull, int Bodykit) _shown;

    protected override void OnShow()
    {
        Loadout loadout = DataProvider.GameModel.PlayerLoadout;
        if (_shown == (loadout.Hull, loadout.SelectedBodykit))
            return;

        _shown = (loadout.Hull, loadout.SelectedBodykit);
        bool wearsBodykit = LoadoutCatalogLookup.TryGetBodykitHullType(_shown.Bodykit, out var hullType)
            && hullType == StaticPrefabKeys.Hulls.GetHullType(loadout.Hull);
        picture.Show(loadout.Hull, wearsBodykit ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(_shown.Bodykit)) : null);
    }
}
