using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A body kit on offer.</summary>
public sealed class BodykitItemController : ShopItemController
{
    public required Image BodykitImage { get; init; }

    /// <summary>Shown while the player lacks the hull.</summary>
    public required SceneObject LockedItemMark { get; init; }

    public BodykitData Data => StaticData.Bodykits[Index];

    /// <summary>The hull that the kit fits.</summary>
    public HullKey? Hull => StaticData.HullKeys.FirstOrDefault(hull => StaticPrefabKeys.Hulls.GetHullType(hull) == Data.CruiserType);

    public bool IsCruiserOwned => Hull is { } hull && DataProvider.GameModel.UnlockedHulls.Contains(hull);

    protected override void Show(int position)
    {
        BodykitImage.Sprite = DisplayCatalogProvider.GetBodykit(Index)?.Sprite;
        ItemName.Text = LocTableCache.CommonTable.GetString(Data.NameStringKeyBase);
        LockedItemMark.IsActive = !IsCruiserOwned;
    }
}
