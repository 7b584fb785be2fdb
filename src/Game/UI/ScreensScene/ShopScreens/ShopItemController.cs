using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A tile of the shop.</summary>
public abstract class ShopItemController : SceneComponent
{
    public required CanvasGroupButton ClickingArea { get; init; }

    public required SceneObject OwnedItemMark { get; init; }

    public required Label ItemName { get; init; }

    /// <summary>The item's place in the catalogue.</summary>
    public int Index { get; private set; }

    /// <summary>Makes the tile that of an item.</summary>
    /// <param name="position">Its place among the tiles.</param>
    public void StaticInitialise(SingleSoundPlayer soundPlayer, Action onClicked, int index, int position, bool isOwned)
    {
        Index = index;
        ShowOwnership(isOwned);
        ClickingArea.Initialise(soundPlayer, onClicked);
        Show(position);
    }

    public virtual void ShowOwnership(bool isOwned) => OwnedItemMark.IsActive = isOwned;

    protected abstract void Show(int position);
}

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

/// <summary>The captain whose tile was clicked.</summary>
public sealed class CaptainDataEventArgs(CaptainData captainData) : EventArgs
{
    public CaptainData CaptainData { get; } = captainData;
}

/// <summary>A heckle on offer. Its tile gives away only a signal number, which means nothing.</summary>
public sealed class HeckleItemController : ShopItemController
{
    private const int FirstNumber = 108;
    private const int NumberStep = 217;
    private const int NumOfDigits = 3;

    public string Line => LocTableCache.HecklesTable.GetString(StaticData.Heckles[Index].StringKeyBase);

    public static string GetSignalNumber(int position) => $"{Math.Max(FirstNumber, position * NumberStep)}"[..NumOfDigits];

    protected override void Show(int position) => ItemName.Text = GetSignalNumber(position);
}

/// <summary>A body kit on offer.</summary>
public sealed class BodykitItemController : ShopItemController
{
    public required Image BodykitImage { get; init; }

    public required Image Paintwork { get; init; }

    /// <summary>Shown while the player lacks the hull.</summary>
    public required SceneObject LockedItemMark { get; init; }

    public BodykitData Data => StaticData.Bodykits[Index];

    /// <summary>The hull that the kit fits.</summary>
    public HullKey? Hull => StaticData.HullKeys.FirstOrDefault(hull => StaticPrefabKeys.Hulls.GetHullType(hull) == Data.CruiserType);

    public bool IsCruiserOwned => Hull is { } hull && DataProvider.GameModel.UnlockedHulls.Contains(hull);

    public override void ShowOwnership(bool isOwned)
    {
        base.ShowOwnership(isOwned);
        LockedItemMark.IsActive = !IsCruiserOwned;
    }

    protected override void Show(int position)
    {
        BodykitImage.Sprite = DisplayCatalogProvider.GetBodykit(Index)?.Sprite;
        Paintwork.ShowPaint(Index);
        ItemName.Text = LocTableCache.CommonTable.GetString(Data.NameStringKeyBase);
    }
}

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
