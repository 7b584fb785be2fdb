using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.LoadoutScreen;

/// <summary>Switches between stored loadouts. The active slot always holds the one that the player is working on.</summary>
public sealed class QuickLoadoutsController : SceneComponent
{
    private InfiniteLoadoutScreenController _loadoutScreen = null!;

    /// <summary>In the order of their slots.</summary>
    public required IReadOnlyList<QuickLoadoutSlotButton> SlotButtons { get; init; }

    /// <summary>Whether a slot's templates are loading. No other can be chosen meanwhile.</summary>
    public bool IsBusy { get; private set; }

    private static GameModel Game => DataProvider.GameModel;

    public void Initialise(InfiniteLoadoutScreenController loadoutScreen, SingleSoundPlayer soundPlayer)
    {
        _loadoutScreen = loadoutScreen;
        foreach (QuickLoadoutSlotButton button in SlotButtons)
            button.Configure(this, soundPlayer);

        if (IsEmpty(Game.ActiveQuickLoadoutSlot))
            StoreInActiveSlot();
        RefreshAllSlotVisuals();
    }

    public void RefreshAllSlotVisuals()
    {
        foreach (QuickLoadoutSlotButton button in SlotButtons)
            button.IsSelected = button.SlotIndex == Game.ActiveQuickLoadoutSlot;
    }

    /// <summary>An empty slot starts as a copy of the loadout; a filled one replaces it.</summary>
    public async Task SelectSlotAsync(int slotIndex)
    {
        int previous = Game.ActiveQuickLoadoutSlot;
        if (IsBusy || !LoadoutPresetService.IsValidSlotIndex(slotIndex) || (slotIndex == previous && !IsEmpty(slotIndex)))
            return;

        if (slotIndex != previous)
            LoadoutPresetService.SaveCurrentLoadoutToSlot(Game, previous);

        LoadoutPresetApplyResult result = LoadoutPresetService.TryApplySlot(Game, slotIndex, out int numOfSkippedItems);
        if (result is LoadoutPresetApplyResult.HullNotUnlocked or LoadoutPresetApplyResult.InvalidPreset)
        {
            ShowMessage(result == LoadoutPresetApplyResult.HullNotUnlocked ? "HullNotUnlocked" : "InvalidPreset");
            return;
        }

        Game.ActiveQuickLoadoutSlot = slotIndex;
        StoreInActiveSlot();
        RefreshAllSlotVisuals();
        if (result == LoadoutPresetApplyResult.EmptySlot)
            return;

        // The screen follows at once: it takes clicks while the templates load, and they must go by the new loadout.
        _loadoutScreen.RefreshFromAppliedPreset();
        await WarmUpAsync(SlotButtons[slotIndex]);
        if (numOfSkippedItems > 0)
            ShowMessage("ItemsSkipped", numOfSkippedItems);
    }

    private static bool IsEmpty(int slotIndex) => Game.GetQuickLoadoutPreset(slotIndex) is not { IsEmpty: false };

    private static void StoreInActiveSlot()
    {
        LoadoutPresetService.SyncActiveSlotPreset(Game);
        DataProvider.SaveGame();
    }

    private static void ShowMessage(string key, int count = 0)
    {
        string message = string.Format(CultureInfo.InvariantCulture, LocTableCache.ScreensSceneTable.GetString($"UI/Loadout/{key}"), count);
        if (ScreensSceneGod.Instance is { } menus)
            menus.MessageBox.ShowMessage(message, autoHide: true);
        else
            Log.Information($"[QuickLoadouts] {message}");
    }

    private async Task WarmUpAsync(QuickLoadoutSlotButton button)
    {
        IsBusy = true;
        button.SetBusy(true);
        try
        {
            await PrefabFactory.WarmupLoadoutSelectionPrefabsAsync(Game.PlayerLoadout);
            await PrefabFactory.WarmupLoadoutBuildingsAndUnitsAsync(Game);
        }
        finally
        {
            IsBusy = false;
            if (button.Exists())
                button.SetBusy(false);
        }
    }
}

/// <summary>One of the quick loadouts. The active one shows itself as chosen.</summary>
public sealed class QuickLoadoutSlotButton : CanvasGroupButton
{
    public required int SlotIndex { get; init; }

    public required SceneObject SlotLabel { get; init; }

    /// <summary>Takes the label's place while the slot's templates load.</summary>
    public required SceneObject BusyIndicator { get; init; }

    public void Configure(QuickLoadoutsController controller, SingleSoundPlayer soundPlayer)
    {
        Initialise(soundPlayer, () => controller.SelectSlotAsync(SlotIndex).Forget("Changing the quick loadout"));
        SetBusy(false);
    }

    public void SetBusy(bool isBusy)
    {
        BusyIndicator.IsActive = isBusy;
        SlotLabel.IsActive = !isBusy;
    }
}
