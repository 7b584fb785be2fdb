using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;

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
        picture.ShowWearing(loadout.Hull, loadout.SelectedBodykit);
    }
}
