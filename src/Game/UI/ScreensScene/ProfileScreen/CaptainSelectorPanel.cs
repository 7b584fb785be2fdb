using System.Diagnostics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.ScreensScene.ShopScreens;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>A list of the player's captains that stands by itself, with a small figure of the one who is looked at.</summary>
public sealed class CaptainSelectorPanel : SceneComponent
{
    private const float PREVIEW_SCALE = 0.5f;
    private const int PROBE_TIMEOUT_IN_MS = 3000;

    private SingleSoundPlayer _soundPlayer = null!;
    private CaptainSelectionItemController? _currentItem;

    /// <summary>Raised when a captain is clicked, with his item as the sender.</summary>
    public event EventHandler<CaptainDataEventArgs>? CaptainDataChanged;

    public required SceneObject ItemContainer { get; init; }

    /// <summary>Carries a <see cref="CaptainSelectionItemController"/>.</summary>
    public required Template CaptainItemPrefab { get; init; }

    public required SceneObject PreviewContainer { get; init; }

    /// <summary>The captain who was clicked last.</summary>
    public CaptainData? CurrentCaptainData { get; private set; }

    private static Loadout Loadout => DataProvider.GameModel.PlayerLoadout;

    private CaptainPreview Preview => field ??= new CaptainPreview(PreviewContainer, PREVIEW_SCALE);

    public void Initialise(SingleSoundPlayer soundPlayer) => _soundPlayer = soundPlayer;

    public async Task DisplayExoList()
    {
        long start = Stopwatch.GetTimestamp();
        Record("display_exo_list_started");
        foreach (SceneObject item in ItemContainer.Children.ToArray())
            item.DestroyNow();
        RemoveAllCaptainsFromRenderCamera();

        _currentItem = null;
        foreach (CaptainData captain in StaticData.Captains.Where(captain => DataProvider.GameModel.PurchasedExos.Contains(captain.Index)))
            AddItem(captain);
        if (_currentItem is not null)
            await ShowCurrentCaptain();
        Record("display_exo_list_completed", $"totalMs={Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0},count={ItemContainer.Children.Count}");
    }

    public Task ShowCaptainPreviewAsync(int captainIndex) => Preview.ShowAsync(captainIndex);

    public Task ShowCurrentCaptain() => ShowCaptainPreviewAsync(StaticData.GetCaptainIdFromExoKey(Loadout.CurrentCaptain));

    public void RemoveAllCaptainsFromRenderCamera() => Preview.Remove();

    /// <summary>Makes the captain who was clicked last the player's.</summary>
    /// <returns>False if there is none, or saving failed; the captain of before stays then.</returns>
    public async Task<bool> SaveCurrentItem()
    {
        if (CurrentCaptainData is not { } captain)
            return false;

        CaptainExoKey before = Loadout.CurrentCaptain;
        Loadout.CurrentCaptain = new CaptainExoKey(captain.NameStringKeyBase);
        if (!DataProvider.TrySaveGame())
        {
            Loadout.CurrentCaptain = before;
            return false;
        }

        if (await LandingSceneGod.CheckForInternetConnection(PROBE_TIMEOUT_IN_MS) && LandingSceneGod.IsOrbisSignedInSafe)
            DataProvider.SaveGame();
        return true;
    }

    private static void Record(string message, string data = "") =>
        StepTimer.Note("H5", "CaptainSelectorPanel.DisplayExoList", message, data);

    private void AddItem(CaptainData captain)
    {
        CaptainSelectionItemController item = CaptainItemPrefab.Instantiate(ItemContainer).GetRequiredComponent<CaptainSelectionItemController>();
        item.StaticInitialise(_soundPlayer, CaptainPortraits.Of(captain.Index), _ => OnItemClicked(item, captain), captain.Index);
        if (captain.NameStringKeyBase == Loadout.CurrentCaptain.PrefabName)
            Mark(item);
    }

    private void OnItemClicked(CaptainSelectionItemController item, CaptainData captain)
    {
        Mark(item);
        CurrentCaptainData = captain;
        ShowCaptainPreviewAsync(captain.Index).Forget("Showing a captain");
        CaptainDataChanged?.Invoke(item, new CaptainDataEventArgs(captain));
    }

    private void Mark(CaptainSelectionItemController item)
    {
        _currentItem?.SetClicked(false);
        _currentItem = item;
        item.SetClicked(true);
    }
}

/// <summary>One of the player's captains in a list to choose from.</summary>
public sealed class CaptainSelectionItemController : SceneComponent
{
    public required Image CaptainImage { get; init; }

    public required Label CaptainName { get; init; }

    public required CanvasGroupButton ClickingArea { get; init; }

    /// <param name="onClicked">Gets the captain's index.</param>
    public void StaticInitialise(SingleSoundPlayer soundPlayer, Sprite? spriteCaptain, Action<int> onClicked, int index)
    {
        string key = StaticData.Captains[index].NameStringKeyBase;
        SceneObject.Name = key;
        CaptainImage.Sprite = spriteCaptain;
        CaptainName.Text = LocTableCache.CommonTable.GetString(key);
        ClickingArea.Initialise(soundPlayer, () => onClicked(index));
    }

    public void SetClicked(bool isClicked) => ClickingArea.IsSelected = isClicked;
}

/// <summary>Makes the captain who is looked at the player's, or says that he is.</summary>
public sealed class SelectExoButton : CanvasGroupButton
{
    public required SceneObject SelectText { get; init; }

    public required SceneObject SelectedObj { get; init; }

    protected override bool ToggleVisibility => true;

    public void SetSelectedState(bool isSelected)
    {
        SelectText.IsActive = !isSelected;
        SelectedObj.IsActive = isSelected;
    }
}
