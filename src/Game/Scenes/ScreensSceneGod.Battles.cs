using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.PvP;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

// The ways into a battle, through the trash talk or straight, and into the story's scenes.
public sealed partial class ScreensSceneGod
{
    /// <summary>One opponent in so many wears a body kit in a coin battle.</summary>
    private const int OpponentsPerBodykit = 5;

    private bool _battleSceneLoadRequested;

    /// <summary>One of the body kits that fit the hull, or -1.</summary>
    public static int GetRandomBodykitForAI(HullType hullType)
    {
        int[] fitting =
        [
            .. LoadoutCatalogLookup.BodykitIndexToHullType
                .Where(bodykit => hullType != HullType.None && bodykit.Value == hullType)
                .Select(bodykit => bodykit.Key)
                .Order(),
        ];
        return fitting.Length == 0 ? BodykitData.None : RandomGenerator.RandomItem(fitting);
    }

    public void GoToCampaignLevel(int levelNum)
    {
        ApplicationModel.Mode = GameMode.Campaign;
        GoToTrashScreen(levelNum);
    }

    /// <summary>
    /// Goes to a level in the mode that the caller has set. The first level of a stage tells its story first, and modes
    /// without trash talk begin their battle at once.
    /// </summary>
    public void GoToTrashScreen(int levelNum) =>
        WithCatalogAsync("TrashScreen", () => GoToTrashScreenInner(levelNum)).Forget("Going to the trash talk");

    /// <summary>For a level whose story has been told, or that is tried again.</summary>
    public void GoStraightToTrashScreen(int levelNum)
    {
        ApplicationModel.SelectedLevel = levelNum;
        if (ApplicationModel.Mode is GameMode.Campaign or GameMode.CoinBattle)
            ShowTrashScreen();
        else
            LoadBattleScene();
    }

    /// <param name="firstLevelOfStage">Counted from 0; -1 leaves the selected level alone.</param>
    public void GoToSideQuestTrashScreen(int sideQuestID, int firstLevelOfStage = -1) => WithCatalogAsync("SideQuest TrashScreen", () =>
    {
        if (firstLevelOfStage >= 0)
            Game.SelectedLevel = firstLevelOfStage + 1;
        Game.ID_Bodykit_AIbot = BodykitData.None;
        ApplicationModel.Mode = GameMode.SideQuest;
        ApplicationModel.SelectedSideQuestID = sideQuestID;
        ShowTrashScreen();
    }).Forget("Going to a side quest's trash talk");

    /// <summary>The caller has set mode and level. Only the first launch in a life of the menus counts.</summary>
    public void LoadBattleScene()
    {
        if (_battleSceneLoadRequested)
            return;

        _battleSceneLoadRequested = true;
        LaunchBootstrapRunner.PauseBackgroundIo("battle_entry");
        SceneNavigator.GoToScene(SceneNames.BATTLE_SCENE, stopMusic: true);
    }

    public void LoadBattleSceneSideQuest(int sideQuestID)
    {
        if (_battleSceneLoadRequested)
            return;

        ApplicationModel.SelectedSideQuestID = sideQuestID;
        ApplicationModel.Mode = GameMode.SideQuest;
        LoadBattleScene();
    }

    /// <summary>Begins a new run in place of the stored one.</summary>
    public void LoadGauntletBattleScene(int exoIndex, int round)
    {
        if (_battleSceneLoadRequested)
            return;

        Game.GauntletRun = GauntletRunService.StartRunAtRound(exoIndex, round);

        // Whoever closes the game before the battle has loaded goes on to that battle.
        Game.GauntletRun.BeginRound();
        ApplicationModel.Mode = GameMode.Gauntlet;
        LoadBattleScene();
    }

    /// <summary>Takes the stored run up where it was left: between two rounds, or at the beginning of one.</summary>
    public void ResumeGauntlet()
    {
        ApplicationModel.Mode = GameMode.Gauntlet;
        if (Game.GauntletRun is { IsBetweenRounds: true })
            SceneNavigator.GoToScene(SceneNames.GAUNTLET_INTERSTITIAL_SCENE, stopMusic: false);
        else
            LoadBattleScene();
    }

    public void LoadPvPBattleScene()
    {
        MatchmakingScreenController.ArenaSelectPanelReference = HubScreen.ArenaSelectPanel;
        SceneNavigator.GoToScene(SceneNames.PvP_INITIALIZE_SCENE, stopMusic: true);
    }

    /// <summary>For a player who found no opponent and chose to fight the computer.</summary>
    public void StartCoinBattleFromMatchmaking()
    {
        MatchmakingScreenController.MatchmakingFailed = false;
        MatchmakingScreenController.CoinBattleRequested = false;
        HubScreen.GotoCoinBattle();
    }

    public void LoadCreditsScene() => SceneNavigator.GoToScene(SceneNames.CREDITS_SCENE, stopMusic: true);

    public void LoadCutsceneScene() => SceneNavigator.GoToScene(SceneNames.CUTSCENE_SCENE, stopMusic: true);

    public void LoadEndCutsceneScene() => SceneNavigator.GoToScene(SceneNames.END_CUTSCENE_SCENE, stopMusic: true);

    /// <summary>Ends a stage's story that is told over the menus.</summary>
    public static void CloseStory()
    {
        SceneDirector scenes = GameHost.Current.Scenes;
        if (scenes.FindLoaded(SceneNames.STAGE_INTERSTITIAL_SCENE) is not { } story)
            return;

        ClearPendingCampaignLevel();
        scenes.UnloadAsync(story).Forget("Closing a stage's story");
    }

    private static int ChooseCoinBattleBodykit(int levelNum) => RandomGenerator.Range(1, OpponentsPerBodykit) == 1
        ? GetRandomBodykitForAI(StaticPrefabKeys.Hulls.GetHullType(StaticData.Levels[levelNum - 1].Hull))
        : BodykitData.None;

    private async Task WithCatalogAsync(string screenName, Action goToScreen)
    {
        if (!PrefabCache.IsNavigationReady)
        {
            ProcessingPanel.IsActive = true;
            try
            {
                await PrefabCache.EnsureFullCatalogLoadedAsync();
            }
            catch (Exception exception)
            {
                Log.Error($"[ScreensSceneGod] Catalog load failed before {screenName}: {exception.Message}");
            }

            if (!this.Exists())
                return;
            ProcessingPanel.IsActive = false;
        }

        goToScreen();
    }

    private void GoToTrashScreenInner(int levelNum)
    {
        GameMode mode = ApplicationModel.Mode;
        Game.ID_Bodykit_AIbot = mode == GameMode.CoinBattle ? ChooseCoinBattleBodykit(levelNum) : BodykitData.None;
        if (mode != GameMode.Campaign || !LevelStages.ShowsPreBattleInterstitial(levelNum) || levelNum == LevelToShowCutscene)
        {
            GoStraightToTrashScreen(levelNum);
            return;
        }

        ApplicationModel.SelectedLevel = levelNum;
        SetPendingCampaignLevel(levelNum);
        _screens.CloseAll();
        SceneNavigator.GoToScene(SceneNames.STAGE_INTERSTITIAL_SCENE, stopMusic: true);
    }

    private void ShowTrashScreen()
    {
        ClearPendingCampaignLevel();

        // It may be open for another level.
        CloseScreen(TrashScreen);
        GoToScreen(TrashScreen);
    }
}
