using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.UI.ScreensScene.LoadoutScreen.Details;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>
/// Keeps the cruiser in the water behind the loadout up to date: the hull on display in its body kit, or the player's own
/// with the building or unit on display.
/// </summary>
public sealed class LoadoutDock(IHullPicture picture, ItemDetailsManager detailsManager, BodykitDetailController bodykitDetails)
{
    public void Initialise()
    {
        detailsManager.NumOfDetailsShown.ValueChanged += Refresh;
        detailsManager.DisplayedTrayItemChanged += Refresh;
        bodykitDetails.BodykitDisplayChanged += Refresh;
    }

    private static Bodykit? FindOwnBodykit() => DataProvider.GameModel.PlayerLoadout.SelectedBodykit is >= 0 and int index
        ? PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(index))
        : null;

    private void Refresh(object? sender, EventArgs e)
    {
        picture.PointOut(detailsManager.DisplayedTrayButton?.ItemKey as BuildableKey);
        if (detailsManager.SelectedItemFamily == ItemFamily.Profile)
            picture.Show(null);
        else if (detailsManager.DisplayedHullKey is { } hull)
            Show(hull, bodykitDetails.DisplayedBodykit);
        else
            Show(DataProvider.GameModel.PlayerLoadout.Hull, FindOwnBodykit());
    }

    private void Show(HullKey hull, Bodykit? bodykit) =>
        picture.Show(hull, bodykit?.CruiserType == StaticPrefabKeys.Hulls.GetHullType(hull) ? bodykit : null);
}
