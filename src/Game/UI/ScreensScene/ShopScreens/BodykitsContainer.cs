using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>Sells body kits, each shown on its hull.</summary>
public sealed class BodykitsContainer() : ShopContainer<BodykitItemController>(ShopItemKind.Bodykit, "BodykitsShopHelp")
{
    public required Image BodykitImage { get; init; }

    public required Image Paintwork { get; init; }

    public required Label BodykitName { get; init; }

    public required Label HullName { get; init; }

    public required Label BodykitDescription { get; init; }

    /// <summary>Says that the kit comes after its hull.</summary>
    public required SceneObject HullLockedNotice { get; init; }

    /// <summary>The hull that lies off the shop.</summary>
    public required IHullPicture Mooring { get; init; }

    public required CanvasGroupButton PreviewButton { get; init; }

    public required BodykitPreview PreviewCanvas { get; init; }

    protected override (string, string)? PurchaseTracing => ("BodykitsContainer.Purchase", "shop_purchase");

    public override void Initialise(ScreensSceneGod menus, SingleSoundPlayer soundPlayer, Animator shopkeeper)
    {
        base.Initialise(menus, soundPlayer, shopkeeper);
        PreviewButton.Initialise(soundPlayer, PreviewCanvas.Open);
        PreviewCanvas.Initialise(soundPlayer);
    }

    protected override bool HasPicture(int index) => DisplayCatalogProvider.GetBodykit(index)?.Sprite is not null;

    protected override void OnItemClick(BodykitItemController tile)
    {
        Trace(
            "BodykitItemController.OnClicked", "shop_bodykit_clicked", $"bodykit={tile.Index},owned={IsOwned(tile)},cruiserOwned={tile.IsCruiserOwned}");
        base.OnItemClick(tile);
    }

    protected override void ShowDetails(BodykitItemController tile)
    {
        Trace(
            "BodykitsContainer.BodykitDataChanged", "shop_bodykit_selected", $"bodykit={tile.Index},purchasable={tile.IsCruiserOwned && !IsOwned(tile)}");
        BodykitImage.Sprite = tile.BodykitImage.Sprite;
        Paintwork.ShowPaint(tile.Index);
        BodykitName.Text = tile.ItemName.Text;
        HullName.Text = DisplayCatalogProvider.GetHullLocalizedName(tile.Hull);
        BodykitDescription.Text = Common(tile.Data.DescriptionKeyBase);

        Bodykit bodykit = PrefabFactory.GetBodykit(StaticPrefabKeys.BodyKits.GetBodykitKey(tile.Index));
        Mooring.Show(tile.Hull, bodykit);
        PreviewCanvas.Show(tile.Hull, bodykit, BodykitName.Text);
    }

    protected override void ShowBuyControls(BodykitItemController tile)
    {
        bool isOwned = IsOwned(tile);

        // The first one is on show only.
        bool hasPrice = !isOwned && tile.Index != 0;
        bool isForSale = hasPrice && tile.IsCruiserOwned;
        BuyControls.Show(hasPrice, isForSale, isOwned);
        HullLockedNotice.IsActive = hasPrice && !isForSale;
    }

    protected override void OnDisabled()
    {
        Mooring.Show(null);
        PreviewCanvas.Close();
    }

    private static void Trace(string location, string message, string data) =>
        StepTimer.Note(StepTimer.Interaction, location, message, data);
}

/// <summary>A body kit on its hull from edge to edge, under a sky that is another one each time.</summary>
public sealed class BodykitPreview : SceneComponent
{
    public required IHullPicture Hull { get; init; }

    public required Label Title { get; init; }

    public required CanvasGroupButton CloseButton { get; init; }

    public required Animator SkyAnimator { get; init; }

    public required Animator SeaAnimator { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer) => CloseButton.Initialise(soundPlayer, Close);

    public void Show(HullKey? hull, Bodykit bodykit, string name)
    {
        Hull.Show(hull, bodykit);
        Title.Text = name;
    }

    public void Open()
    {
        SceneObject.IsActive = true;
        SkyAnimator.NormalisedTime = SeaAnimator.NormalisedTime = Random.Shared.NextSingle();
    }

    public void Close() => SceneObject.IsActive = false;

    protected override void OnCreated() => SceneObject.AddComponent(new EscapeHandler(Close, EscapeRank.Dialog));
}
