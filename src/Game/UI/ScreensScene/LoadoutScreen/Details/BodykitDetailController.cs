using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Details;

/// <summary>
/// Steps through the body kits of the hull that the details panel on its object shows. The player's own hull wears the one
/// on display, or none if that isn't owned.
/// </summary>
public sealed class BodykitDetailController : PurchasableDetails
{
    private ILookup<HullType, int>? _bodykitsByHull;
    private IBroadcastingProperty<HullKey>? _selectedHull;
    private HullKey? _previewHullKey;
    private int _bodykitLoadRequestId;

    /// <summary>Raised when <see cref="DisplayedBodykit"/> has been set.</summary>
    public event EventHandler? BodykitDisplayChanged;

    public required ChoiceArrows Arrows { get; init; }

    /// <summary>Stands between the arrows while a body kit is shown.</summary>
    public required Label BodykitName { get; init; }

    /// <summary>The body kit whose details were shown last, or -1. It follows the arrows as soon as its template has come.</summary>
    public int SelectedBodykit { get; private set; } = ChoiceArrows.None;

    /// <summary>Its template.</summary>
    public Bodykit? DisplayedBodykit { get; private set; }

    /// <summary>Setting it goes to the loadout's body kit, if that is one of this hull's.</summary>
    public HullType HullType
    {
        get;
        set
        {
            field = value;
            Arrows.Offer(_bodykitsByHull?[value] ?? [], Game.PlayerLoadout.SelectedBodykit);
            ShowCurrent();
        }
    } = HullType.None;

    protected override ShopItemKind Kind => ShopItemKind.Bodykit;

    private static HullType SelectedHullType => StaticPrefabKeys.Hulls.GetHullType(Game.PlayerLoadout.Hull);

    private int CurrentIfOwned => IsOwned(Arrows.Current) ? Arrows.Current : ChoiceArrows.None;

    private ComparableCruiserDetailsController Details => SceneObject.GetRequiredComponent<ComparableCruiserDetailsController>();

    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        Arrows.Initialise(soundPlayer, Step);
        PurchasingPanel.BuyButton.Initialise(soundPlayer, () => BuyBodykit().Forget("Buying a body kit"));

        StepTimer timer = new(StepTimer.Collecting, Location("CollectAllBodykits"), "collect_started");
        _bodykitsByHull = LoadoutCatalogLookup.BodykitIndexToHullType.ToLookup(bodykit => bodykit.Value, bodykit => bodykit.Key);
        timer.Record("collect_completed");
    }

    public void RegisterSelectedHull(IBroadcastingProperty<HullKey> selectedHull)
    {
        _selectedHull?.ValueChanged -= OnSelectedNewHullType;
        _selectedHull = selectedHull;
        _selectedHull.ValueChanged += OnSelectedNewHullType;
    }

    public void SetPreviewHull(HullKey hullKey)
    {
        _previewHullKey = hullKey;
        HullType = StaticPrefabKeys.Hulls.GetHullType(hullKey);
    }

    public async Task BuyBodykit()
    {
        int index = SelectedBodykit;
        if (index == ChoiceArrows.None)
            return;

        BodykitData bodykit = StaticData.Bodykits[index];
        string name = LocTableCache.CommonTable.GetString(bodykit.NameStringKeyBase);
        await BuyAsync(index, name, () => EquipPurchasedBodykit(bodykit), (Location(nameof(BuyBodykit)), "purchase"));
    }

    /// <summary>A template that is still on its way has nobody to be shown to.</summary>
    protected override void OnDisabled() => _bodykitLoadRequestId++;

    private static string Location(string operation) => $"{nameof(BodykitDetailController)}.{operation}";

    private void EquipPurchasedBodykit(BodykitData bodykit)
    {
        bool fitsOwnHull = bodykit.CruiserType == SelectedHullType;
        if (fitsOwnHull)
            Game.PlayerLoadout.SelectedBodykit = bodykit.Index;
        if (!IsRunning)
            return;

        if (fitsOwnHull && HullType == bodykit.CruiserType)
            HullType = bodykit.CruiserType;
        else
            ShowCurrent();
    }

    private void Step(int direction)
    {
        bool isLeft = direction < 0;
        StepTimer timer = new(
            StepTimer.Interaction, Location(isLeft ? "LeftNavButton_OnClicked" : "RightNavButton_OnClicked"),
            "cycle_started", $"hullType={HullType},fromIndex={Arrows.Position}");

        Arrows.Step(direction);
        if (HullType == SelectedHullType)
        {
            Game.PlayerLoadout.SelectedBodykit = CurrentIfOwned;
            DataProvider.SaveGame();
        }

        ShowCurrent();
        if (Arrows.Current == ChoiceArrows.None)
            timer.Record("cycle_to_origin_completed", $"hullType={HullType},{timer.Elapsed}");
        else
            timer.Record("cycle_completed", $"hullType={HullType},bodykit={Arrows.Current},{timer.Elapsed}");
    }

    /// <summary>The body kit on display goes with a hull that the player selects, who then saves both.</summary>
    private void OnSelectedNewHullType(object? sender, EventArgs e)
    {
        HullKey hull = _selectedHull!.Value;
        StepTimer.Note(
            StepTimer.Interaction, Location(nameof(OnSelectedNewHullType)), "hull_changed",
            $"hull={hull.PrefabName},hullType={HullType},index={Arrows.Position}");

        // A hull that is in the loadout already came from there, as with a quick loadout, and has brought its own.
        if (!hull.Equals(Game.PlayerLoadout.Hull))
            Game.PlayerLoadout.SelectedBodykit = StaticPrefabKeys.Hulls.GetHullType(hull) == HullType ? CurrentIfOwned : ChoiceArrows.None;
    }

    private void ShowCurrent()
    {
        int request = ++_bodykitLoadRequestId;
        if (Arrows.Current == ChoiceArrows.None)
            ShowOriginCruiser();
        else
            ShowBodyKitDetailAsync(Arrows.Current, request).Forget("Showing a body kit");
    }

    private void ShowOriginCruiser()
    {
        SetPurchaseMode(false);
        if ((_previewHullKey ?? StaticPrefabKeys.Hulls.GetFirstKeyForHullType(HullType)) is not { } hull)
            return;

        if (PrefabFactory.TryGetCruiserPrefab(hull, out Cruiser? cruiser))
            Details.ShowItemDetails(cruiser);
        else
            Details.PresentCatalogEntry(DisplayCatalogProvider.GetHull(hull.PrefabPath));
        SetDisplayed(ChoiceArrows.None, null);
    }

    private async Task ShowBodyKitDetailAsync(int index, int request)
    {
        string subject = $"bodykit={index},hullType={HullType},request={request}";
        StepTimer timer = new(StepTimer.Interaction, Location(nameof(ShowBodyKitDetailAsync)), "bodykit_load_started", subject);
        Bodykit look = await PrefabFactory.GetBodykitAsync(StaticPrefabKeys.BodyKits.GetBodykitKey(index));
        bool isStale = request != _bodykitLoadRequestId;
        timer.Record("bodykit_load_completed", $"{subject},{timer.Elapsed},found={look.Exists()},stale={isStale}");
        if (isStale)
            return;

        BodykitData bodykit = StaticData.Bodykits[index];
        Details.PresentBodykit(bodykit, look);
        BodykitName.Text = LocTableCache.CommonTable.GetString(bodykit.NameStringKeyBase);
        SetDisplayed(index, look);
        ShowPurchaseInfo(index);
    }

    private void SetDisplayed(int index, Bodykit? look)
    {
        (SelectedBodykit, DisplayedBodykit) = (index, look);
        BodykitName.SceneObject.IsActive = look is not null;
        BodykitDisplayChanged?.Invoke(this, EventArgs.Empty);
    }
}
