using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

// The three heckles that the player takes into battle, and the strip from which one of them is replaced.
public sealed partial class ProfileDetailsController
{
    /// <summary>For so long the bubble ignores clicks after a heckle was chosen, lest a double click open the strip again.</summary>
    private const float HeckleModalDismissSuppressSeconds = 0.5f;

    private readonly List<HeckleItemContainerV3> _heckleItems = [];
    private int _currentHeckleSlotIndex;
    private float _suppressHeckleOpenUntil;

    /// <summary>One for each slot; that of the selected slot shows itself as chosen.</summary>
    public required IReadOnlyList<CanvasGroupButton> HeckleButtons { get; init; }

    public required IReadOnlyList<Label> HecklePreviews { get; init; }

    /// <summary>Shows the selected slot's heckle, and opens the strip.</summary>
    public required CanvasGroupButton HeckleLoadoutBubbleButton { get; init; }

    public required Label HeckleLoadoutMessageText { get; init; }

    /// <summary>Takes the place of the captains' strip while it is open.</summary>
    public required SceneObject HeckleSelector { get; init; }

    public required Label SelectorHeaderIdText { get; init; }

    public required Label SelectorHeaderMessageText { get; init; }

    public required CanvasGroupButton HeckleDismissButton { get; init; }

    public required ScrollView HeckleContainer { get; init; }

    /// <summary>Carries a <see cref="HeckleItemContainerV3"/>.</summary>
    public required Template HeckleButtonPrefab { get; init; }

    private static List<int> Equipped => Game.PlayerLoadout.CurrentHeckles;

    private static float Now => GameHost.Current.Clock.RealTime;

    private int CurrentHeckleIndex => Equipped[_currentHeckleSlotIndex];

    public void ChangeHeckleSlot(int slot)
    {
        _currentHeckleSlotIndex = Math.Clamp(slot, 0, HeckleButtons.Count - 1);
        foreach ((int i, CanvasGroupButton button) in HeckleButtons.Index())
            button.IsSelected = i == _currentHeckleSlotIndex;
        ShowHeckleText(CurrentHeckleIndex);
        if (HeckleSelector.IsActive)
            DisplayHeckleList();
    }

    public void OpenHeckleSelector(int slot)
    {
        if (Now < _suppressHeckleOpenUntil)
            return;
        ChangeHeckleSlot(slot);
        ShowHeckleSelector();
    }

    public void ShowHeckleSelector()
    {
        ExoSelectorPanel.IsActive = false;
        HeckleSelector.IsActive = true;
        DisplayHeckleList();
    }

    /// <summary>Offers the player's heckles but for those in the other slots, so that no two slots say the same.</summary>
    public void DisplayHeckleList()
    {
        _heckleItems.ForEach(item => item.SceneObject.DestroyNow());
        _heckleItems.Clear();

        IEnumerable<int> taken = Equipped.Where((_, slot) => slot != _currentHeckleSlotIndex);
        foreach (int heckle in Game.PurchasedHeckles.Concat(Equipped).Except(taken).Order())
        {
            HeckleItemContainerV3 item = HeckleButtonPrefab.Instantiate(HeckleContainer.Content!.SceneObject).GetRequiredComponent<HeckleItemContainerV3>();
            item.StaticInitialise(_soundPlayer, this, heckle);
            _heckleItems.Add(item);
        }

        RefreshHeckleSelectorSelectedStates();
        HeckleContainer.NormalisedPosition = Vector2.Zero;
    }

    /// <summary>Puts a heckle into the selected slot and closes the strip.</summary>
    public void ShowHeckle(int heckleIndex)
    {
        try
        {
            ApplyHeckleSelection(heckleIndex);
        }
        finally
        {
            _suppressHeckleOpenUntil = Now + HeckleModalDismissSuppressSeconds;
            CancelSelectors();
        }
    }

    public void ApplyHeckleSelection(int heckleIndex)
    {
        if (heckleIndex == CurrentHeckleIndex)
            return;

        Equipped[_currentHeckleSlotIndex] = heckleIndex;
        ShowHecklePreviews();
        DataProvider.SaveGame();
        RefreshHeckleSelectorSelectedStates();
    }

    public void RefreshHeckleSelectorSelectedStates()
    {
        foreach (HeckleItemContainerV3 item in _heckleItems)
        {
            item.SetSelected(Equipped.Contains(item.Index));
            item.SetClicked(item.Index == CurrentHeckleIndex);
        }
    }

    public void ShowHeckleText(int heckleIndex)
    {
        HeckleLoadoutMessageText.Text = SelectorHeaderMessageText.Text = HeckleItemContainerV3.TextOf(heckleIndex);
        SelectorHeaderIdText.Text = HeckleItemContainerV3.IdOf(heckleIndex);
    }

    public void ShowHecklePreviews()
    {
        foreach ((Label preview, int heckle) in HecklePreviews.Zip(Equipped))
            preview.Text = HeckleItemContainerV3.TextOf(heckle);
        ShowHeckleText(CurrentHeckleIndex);
    }

    /// <summary>Closes the heckles' strip, and goes back to the saved captain.</summary>
    public void CancelSelectors()
    {
        HeckleSelector.IsActive = false;
        ExoSelectorPanel.IsActive = true;
        ShowHeckleText(CurrentHeckleIndex);
        ShowCurrentCaptain();
    }

    private void InitialiseHeckles()
    {
        foreach ((int slot, CanvasGroupButton button) in HeckleButtons.Index())
            button.Initialise(_soundPlayer, () => ChangeHeckleSlot(slot));
        HeckleLoadoutBubbleButton.Initialise(_soundPlayer, () => OpenHeckleSelector(_currentHeckleSlotIndex));
        HeckleDismissButton.Initialise(_soundPlayer, CancelSelectors);
        HeckleSelector.AddComponent(new EscapeHandler(CancelSelectors, EscapeRank.Dialog));
    }
}

/// <summary>One of the player's heckles in the profile's list.</summary>
public sealed class HeckleItemContainerV3 : SceneComponent
{
    private ProfileDetailsController _profileDetails = null!;

    public required Label HeckleIDText { get; init; }

    public required Label HeckleMessageText { get; init; }

    public required CanvasGroupButton ClickingArea { get; init; }

    /// <summary>Seen while the heckle is in one of the slots.</summary>
    public required SceneObject SelectedFeedback { get; init; }

    public int Index { get; private set; }

    public static string IdOf(int heckleIndex) => $"{heckleIndex:000}";

    public static string TextOf(int heckleIndex) => LocTableCache.HecklesTable.GetString(StaticData.Heckles[heckleIndex].StringKeyBase);

    public void StaticInitialise(SingleSoundPlayer soundPlayer, ProfileDetailsController profileDetails, int index)
    {
        _profileDetails = profileDetails;
        Index = index;
        SceneObject.Name = StaticData.Heckles[index].StringKeyBase;
        HeckleIDText.Text = IdOf(index);
        HeckleMessageText.Text = TextOf(index);
        ClickingArea.Initialise(soundPlayer, OnClicked);
    }

    public void SetClicked(bool isClicked) => ClickingArea.IsSelected = isClicked;

    public void SetSelected(bool isSelected) => SelectedFeedback.IsActive = isSelected;

    private void OnClicked() => _profileDetails.ShowHeckle(Index);
}
