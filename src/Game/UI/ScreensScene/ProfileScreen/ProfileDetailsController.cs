using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

/// <summary>The loadout's page about the player: name and rank here, captain and heckles each in a file of their own.</summary>
public sealed partial class ProfileDetailsController : SceneComponent
{
    public const float FULL_RANK_PROGRESS = 1000;

    private const string NO_NEXT_RANK = "---";

    private SingleSoundPlayer _soundPlayer = null!;

    public required Label PlayerNameText { get; init; }
    public required CanvasGroupButton EditNameButton { get; init; }
    public required InputNamePopupPanelController NameInputOverlay { get; init; }

    /// <summary>Closes the popup and leaves the name as it is.</summary>
    public required CanvasGroupButton NameDismissButton { get; init; }

    public required Label EloText { get; init; }
    public required Label LifetimeDestructionValue { get; init; }

    public required Image RankImage { get; init; }
    public required Label RankNameText { get; init; }
    public required Label RankMinValue { get; init; }
    public required Label RankMaxValue { get; init; }

    /// <summary>From 0 to <see cref="FULL_RANK_PROGRESS"/>.</summary>
    public required Slider RankProgress { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    /// <summary>Called once.</summary>
    public void Initialise(SingleSoundPlayer soundPlayer)
    {
        _soundPlayer = soundPlayer;
        InitialiseHeckles();
        InitialiseCaptains();
        EditNameButton.Initialise(soundPlayer, ShowNameInputOverlay);
        NameDismissButton.Initialise(soundPlayer, HideNameInputOverlay);
        NameInputOverlay.Initialise(soundPlayer);
        NameInputOverlay.InputField.Submitted += _ => NameInputOverlay.ApplyName().Forget("Changing the player's name");
    }

    public void ShowProfile()
    {
        SceneObject.IsActive = true;
        ChangeHeckleSlot(0);
        CancelSelectors();
        ShowHecklePreviews();
        DisplayExoList();
        UpdatePlayerName();
        ShowRank(Game.LifetimeDestructionScore);

        // As on the leaderboard.
        EloText.Text = $"{Math.Floor(Game.BattleWinScore):0}";
    }

    public void HideDetails()
    {
        HideNameInputOverlay();
        HeckleSelector.IsActive = false;
        Preview.Remove();
        SceneObject.IsActive = false;
    }

    /// <summary>Reads the loadout again, after a preset has changed it.</summary>
    public void SyncFromPlayerLoadout()
    {
        ShowHecklePreviews();
        RefreshHeckleSelectorSelectedStates();
        ShowRibbon();
        ShowCurrentCaptain();
    }

    public void ShowNameInputOverlay()
    {
        NameInputOverlay.SceneObject.IsActive = true;
        NameInputOverlay.InputField.Focus();
    }

    public void UpdatePlayerName() => PlayerNameText.Text = Game.PlayerName;

    protected override void OnEnabled() => InputNamePopupPanelController.NameChangedCallback += UpdatePlayerName;

    protected override void OnDisabled() => InputNamePopupPanelController.NameChangedCallback -= UpdatePlayerName;

    private void HideNameInputOverlay() => NameInputOverlay.SceneObject.IsActive = false;

    private void ShowRank(long score)
    {
        int rank = DestructionRanker.CalculateRank(score);
        RankImage.Sprite = GameHost.Current.Assets.Load<Sprite>(DestructionRanker.GetBadgeAddress(rank));
        RankNameText.Text = LocTableCache.CommonTable.GetString($"Rank{rank}");
        LifetimeDestructionValue.Text = MoneyFormat.FormatNumber(score);

        long low = rank == 0 ? 0 : DestructionRanker.CalculateLevelXP(rank - 1);
        long high = DestructionRanker.CalculateLevelXP(rank);
        bool isTopRank = rank == Constants.MAX_RANK;
        RankMinValue.Text = MoneyFormat.FormatNumber(low);
        RankMaxValue.Text = isTopRank ? NO_NEXT_RANK : MoneyFormat.FormatNumber(high);
        RankProgress.Value = Math.Min(FULL_RANK_PROGRESS, FULL_RANK_PROGRESS * (score - low) / (high - low));
    }
}
