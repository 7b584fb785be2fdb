using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.PvP;
using Ironwake.Scenes;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Lets the player page through the arenas, and begins the search for an opponent in one.</summary>
public sealed class ArenaSelectPanelScreenController : ScreenController
{
    private const float SlideStartX = 5000;
    private const float SlideTimeInS = 0.3f;

    private CoinBattleScreenController _coinBattleController = null!;
    private Command _nextSetCommand = null!;
    private Command _previousSetCommand = null!;
    private Tween? _slide;
    private bool _isClickedBattleButton;

    /// <summary>The page that was last chosen. A private match is hosted there too.</summary>
    public static int CurrentArenaIndex { get; set; }

    /// <summary>Whether the online match that is being set up or fought is a private one.</summary>
    public static bool PrivateMatch { get; set; }

    /// <summary>The measurement that a matchmaking screen last began.</summary>
    public static Task<List<RegionResult>>? LatencyCheck { get; set; }

    public static bool AllowPvPVariants => VariantFeatureFlags.PvPVariantsEnabled;

    /// <summary>One page for each arena, in their order.</summary>
    public required IReadOnlyList<RectTransform> Arenas { get; init; }

    /// <summary>One for each page; that of the shown page is active.</summary>
    public required IReadOnlyList<SceneObject> PageMarks { get; init; }

    public required Label CostCoinsText { get; init; }

    public required Label CostCreditsText { get; init; }

    public required Label PrizeCoinsText { get; init; }

    public required Label PrizeCreditsText { get; init; }

    public required CanvasGroupButton BattleButton { get; init; }

    /// <summary>Takes the battle button's place for a hull that may only fight in private, and leads to the loadout.</summary>
    public required CanvasGroupButton PrivateOnlyMessage { get; init; }

    public required ButtonController NavLeftButton { get; init; }

    public required ButtonController NavRightButton { get; init; }

    public required SceneObject LoadingSpinner { get; init; }

    public static bool IsCurrentHullPrivateOnly =>
        !PrivateMatch
        && ApplicationModel.Mode != GameMode.CoinBattle
        && !StaticData.CompetitivePvPAllowedHulls.Contains(DataProvider.GameModel.PlayerLoadout.Hull);

    /// <summary>The relay's regions that have answered, nearest first.</summary>
    public static Task<List<RegionResult>> FetchLatencyByRegion() => OnlineServices.Current.Latency.Measure(IRegionLatency.RelayService);

    public void Initialise(ScreensSceneGod screensSceneGod, SingleSoundPlayer soundPlayer, CoinBattleScreenController coinBattleController)
    {
        Initialise(screensSceneGod);
        _coinBattleController = coinBattleController;
        BattleButton.Initialise(soundPlayer, StartBattle, this);
        PrivateOnlyMessage.Initialise(soundPlayer, () => screensSceneGod.GoToLoadoutScreen(), this);
        NavRightButton.Initialise(soundPlayer, _nextSetCommand = new Command(() => TurnPage(1), () => CurrentArenaIndex < ArenaFacts.LastIndex));
        NavLeftButton.Initialise(soundPlayer, _previousSetCommand = new Command(() => TurnPage(-1), () => CurrentArenaIndex > 0));
    }

    /// <summary>The fee is only checked here.</summary>
    public void StartBattle()
    {
        if (_isClickedBattleButton)
            return;

        if (MatchmakingScreenController.CoinBattleRequested)
        {
            MatchmakingScreenController.CoinBattleRequested = false;
            _coinBattleController.Battle();
            return;
        }

        if (ApplicationModel.Mode == GameMode.CoinBattle)
            ApplicationModel.Mode = GameMode.PvP_1VS1;
        _isClickedBattleButton = !IsCurrentHullPrivateOnly && TryStartSearch();
        UpdateCompetitiveHullVisibility();
    }

    public void ResetBattleButtonState()
    {
        _isClickedBattleButton = PrivateMatch = false;
        UpdateCompetitiveHullVisibility();
    }

    protected override void OnEnabled()
    {
        if (!IsInitialised)
            return;

        SyncVisibleArena();
        ResetBattleButtonState();
    }

    private bool TryStartSearch()
    {
        if (ArenaFacts.Find(CurrentArenaIndex) is not { } arena)
            return false;
        if (!OnlineServices.IsSignedIn)
            return Refuse(MatchmakingMessages.NetworkError);

        GameModel game = DataProvider.GameModel;
        List<string> shortfalls = [];
        if (game.Coins < arena.CostCoins)
            shortfalls.Add("InsufficientCoins");
        if (game.Credits < arena.CostCredits)
            shortfalls.Add("InsufficientCredits");
        if (shortfalls.Count > 0)
            return Refuse(string.Join('\n', shortfalls.Select(LocTableCache.ScreensSceneTable.GetString)));

        game.GameMap = CurrentArenaIndex;

        // For each search, as the last one may have failed in an outage. A player who flees doesn't hear of a failure.
        LatencyCheck = FetchLatencyByRegion();
        LatencyCheck.ContinueWith(static check => check.Exception, TaskScheduler.Default);
        _screensSceneGod.LoadPvPBattleScene();
        return true;
    }

    private bool Refuse(string message)
    {
        _screensSceneGod.MessageBox.ShowMessage(message);
        return false;
    }

    private void UpdateCompetitiveHullVisibility()
    {
        bool isPrivateOnly = IsCurrentHullPrivateOnly;
        LoadingSpinner.IsActive = _isClickedBattleButton;
        BattleButton.SceneObject.IsActive = !_isClickedBattleButton && !isPrivateOnly;
        PrivateOnlyMessage.SceneObject.IsActive = !_isClickedBattleButton && isPrivateOnly;
    }

    private void SyncVisibleArena()
    {
        _slide?.Cancel();
        _slide = null;
        CurrentArenaIndex = Math.Clamp(CurrentArenaIndex, 0, ArenaFacts.LastIndex);
        for (int i = 0; i < Arenas.Count; i++)
            Arenas[i].SceneObject.IsActive = PageMarks[i].IsActive = i == CurrentArenaIndex;
        Arenas[CurrentArenaIndex].AnchoredPosition = Vector2.Zero;

        _nextSetCommand.EmitCanExecuteChanged();
        _previousSetCommand.EmitCanExecuteChanged();
        UpdateValueStrings();
    }

    private void UpdateValueStrings()
    {
        if (ArenaFacts.Find(CurrentArenaIndex) is not { } arena)
            return;

        CostCoinsText.Text = $"{arena.CostCoins}";
        CostCreditsText.Text = $"{arena.CostCredits}";
        PrizeCoinsText.Text = $"{arena.PrizeCoins}";
        PrizeCreditsText.Text = $"{arena.PrizeCredits}";
    }

    /// <summary>The new page slides in over the old one. Until it is there, nothing turns it.</summary>
    private void TurnPage(int step)
    {
        if (_slide is not null || !ArenaFacts.IsIndex(CurrentArenaIndex + step))
            return;

        CurrentArenaIndex += step;
        RectTransform page = Arenas[CurrentArenaIndex];
        page.AnchoredPosition = new Vector2(step * SlideStartX, 0);
        page.SceneObject.SiblingIndex = Arenas.Count - 1;
        page.SceneObject.IsActive = true;
        _slide = Tween.Value(this, step * SlideStartX, 0, SlideTimeInS, x => page.AnchoredPosition = new Vector2(x, 0))
            .InRealTime().Then(SyncVisibleArena);
    }
}
