using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Sets up a battle against the computer; each concern has a file of its own.</summary>
public sealed partial class BattleSceneGod : BattleGod
{
    /// <summary>The god of the running battle, or of the last one.</summary>
    public static BattleSceneGod? Instance { get; private set; }

    protected override IBattleCompletionHandler Completion => CompletionHandler;

    private static string SceneName => DesignerSandbox.IsActive ? DesignerSandbox.SceneName : SceneNames.BATTLE_SCENE;

    protected override void OnCreated()
    {
        Instance = this;
        GameOver = false;
        GameHost.Current.QuitRequested += SaveOnQuit;
    }

    protected override void OnFirstFrame() => SceneNavigator.WatchStartUp(SceneName, StartUpAsync()).Forget("Starting the battle");

    protected override void OnGone()
    {
        base.OnGone();
        GameHost.Current.QuitRequested -= SaveOnQuit;
    }

    private Task StartUpAsync() => RunAsync(
    [
        new(PrepareScene),
        new(Prepare),
        new(LoadTemplatesAsync),
        new(ResetStatistics),
        new(CreateCruisersAndCamera),
        new(IdentifyEnemyAsync),
        new(SetUpHud),
        new(StartMusicAsync),
        new(StartAnnouncements),
        new(StartSeaAndWind),
        new(ShowBackdropAsync),
        new(CreateOpponent),
        new(ListenToKeys),
        new(WatchForTheEnd),
        new(SetUpGauntlet),
        new(StartDialogue),
        new(StartTutorialOrHints),
        new(Begin),
        new(StartScriptAsync),
    ]);

    private void Prepare()
    {
        ForceTutorialIfAsked();

        if (ApplicationModel.SelectedLevel == GameModel.UNSET_SELECTED_LEVEL)
            SetEditorSelectedLevel(1);

        SceneHelper = DesignerSandbox.IsActive ? new DesignerSandboxHelper(Components.Deferrer) : CreateHelper();
        Setting = ApplicationModel.Mode == GameMode.SideQuest
            ? BattleSetting.Of(SceneHelper.GetSideQuest())
            : BattleSetting.Of(SceneHelper.GetLevel(), ApplicationModel.Mode);
    }

    private IBattleSceneHelper CreateHelper() => ApplicationModel.Mode switch
    {
        GameMode.Campaign => new NormalHelper(Components.Deferrer),
        GameMode.Tutorial => _tutorialProvider = new TutorialHelper(Permitters),
        GameMode.CoinBattle => new CoinBattleHelper(Components.Deferrer),
        GameMode.SideQuest => new SideQuestHelper(Components.Deferrer),
        GameMode.Skirmish => new SkirmishHelper(Components.Deferrer),
        GameMode.Gauntlet => _gauntletHelper = new GauntletHelper(Components.Deferrer, EnsureGauntletBattleRun()),
        _ => throw new InvalidOperationException($"Unknown enum value: {ApplicationModel.Mode}"),
    };

    private async Task LoadTemplatesAsync()
    {
        GameModel game = DataProvider.GameModel;
        await PrefabCache.EnsureBattleEntryReadyAsync(game.PlayerLoadout);
        await PrefabFactory.WarmupLoadoutSelectionPrefabsAsync(game.PlayerLoadout);
        await PrefabFactory.WarmupLoadoutSelectionBuildablesAsync(game);
        if (game.ID_Bodykit_AIbot >= 0 && game.ID_Bodykit_AIbot < StaticData.Bodykits.Count)
            await PrefabFactory.GetBodykitAsync(StaticPrefabKeys.BodyKits.GetBodykitKey(game.ID_Bodykit_AIbot));

        await PrefabFactory.GetCruiserPrefabAsync(SceneHelper.PlayerCruiser);
        await PrefabFactory.GetCruiserPrefabAsync(SceneHelper.GetAiCruiserKey());
    }

    private void Begin()
    {
        SceneObject.GetComponentInChildren<Cheater>(includeInactive: true)?.Initialise(PlayerCruiser, AICruiser);
        OpenBattle();
        DesignerSandbox.OnBattleReady(this);
        SceneNavigator.SceneLoaded(SceneName);
        if (LandingSceneGod.Instance is { CoinBattleLevelNum: > 0 } landing)
            landing.CoinBattleLevelNum = LandingSceneGod.CoinBattleIsFought;
    }
}
