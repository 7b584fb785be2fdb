using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.BattleScene;

/// <summary>
/// Sets up a battle against the computer, phase by phase; each concern has a file of its own. Frames go on while a
/// phase waits for something to load, so the screen stays covered and the camera still until the last one.
/// </summary>
public sealed partial class BattleSceneGod : SceneComponent
{
    // What listens to things that outlive the scene.
    private readonly List<IManagedDisposable> _disposables = [];
    private readonly NavigationPermitters _navigationPermitters = new();
    private IBattleSceneHelper _helper = null!;
    private PauseGameManager _pauseGameManager = null!;
    private BattleSetting _setting = null!;

    /// <summary>The god of the running battle, or of the last one.</summary>
    public static BattleSceneGod? Instance { get; private set; }

    public required BattleSceneGodComponents Components { get; init; }

    /// <summary>True once the battle has begun; never, if its start-up has failed.</summary>
    public bool IsReady { get; private set; }

    private static SettingsManager Settings => DataProvider.SettingsManager;

    protected override void OnCreated()
    {
        Instance = this;
        GameOver = false;
        GameHost.Current.QuitRequested += SaveOnQuit;
    }

    protected override void OnFirstFrame() => SceneNavigator.WatchStartUp(SceneNames.BATTLE_SCENE, StartUpAsync()).Forget("Starting the battle");

    protected override void OnGone()
    {
        GameHost.Current.Screen.Resized -= UpdateCamera;
        GameHost.Current.QuitRequested -= SaveOnQuit;
        foreach (IManagedDisposable disposable in _disposables)
            disposable.DisposeManagedState();
    }

    private async Task StartUpAsync()
    {
        Phase[] phases =
        [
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
            new(StartDialogue),
            new(StartTutorialOrHints),
            new(Begin),
            new(StartScriptAsync),
        ];

        // The player may leave while a phase waits.
        for (int i = 0; i < phases.Length && this.Exists(); i++)
            await phases[i].RunAsync();
    }

    private void Prepare()
    {
        PrioritisedSoundKeys.SetSoundKeys(Settings.AltDroneSounds);
        Components.Initialise(Settings);
        Components.UpdaterProvider.SwitchableUpdater.Enabled = false;
        StartIntroVignetteSlow();
        ForceTutorialIfAsked();

        if (ApplicationModel.SelectedLevel == GameModel.UNSET_SELECTED_LEVEL)
            SetEditorSelectedLevel(1);

        // PENDING(Gauntlet): a Gauntlet battle without a run in progress begins one here, and gets its interface after the HUD.
        // PENDING(designer sandbox): while it is active it has its own helper, is told in Begin, and restores the save in SaveOnQuit.
        _helper = CreateHelper();
        _setting = ApplicationModel.Mode == GameMode.SideQuest
            ? BattleSetting.Of(_helper.GetSideQuest())
            : BattleSetting.Of(_helper.GetLevel(), ApplicationModel.Mode);
        _pauseGameManager = new PauseGameManager(TimeIW.Instance);
        UIManager = _helper.CreateUIManager();
    }

    private IBattleSceneHelper CreateHelper() => ApplicationModel.Mode switch
    {
        GameMode.Campaign => new NormalHelper(Components.Deferrer),
        GameMode.Tutorial => _tutorialProvider = new TutorialHelper(_navigationPermitters),
        GameMode.CoinBattle => new CoinBattleHelper(Components.Deferrer),
        GameMode.SideQuest => new SideQuestHelper(Components.Deferrer),
        GameMode.Skirmish => new SkirmishHelper(Components.Deferrer),

        // PENDING(Gauntlet): its helper.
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

        await PrefabFactory.GetCruiserPrefabAsync(_helper.PlayerCruiser);
        await PrefabFactory.GetCruiserPrefabAsync(_helper.GetAiCruiserKey());
    }

    private void Begin()
    {
        SceneObject.GetComponentInChildren<Cheater>(includeInactive: true)?.Initialise(PlayerCruiser, AICruiser);
        ResumeIntroVignetteFullSpeed();
        Components.UpdaterProvider.SwitchableUpdater.Enabled = true;
        IsReady = true;
        SceneNavigator.SceneLoaded(SceneNames.BATTLE_SCENE);
        if (LandingSceneGod.Instance is { CoinBattleLevelNum: > 0 } landing)
            landing.CoinBattleLevelNum = LandingSceneGod.CoinBattleIsFought;
    }

    /// <summary>One piece of the start-up. If it fails, the error says which it was.</summary>
    private sealed class Phase(Func<Task> run, string name)
    {
        public Phase(Func<Task> run) : this(run, run.Method.Name) { }

        public Phase(Action run) : this(() => RunAtOnce(run), run.Method.Name) { }

        public async Task RunAsync()
        {
            try
            {
                await run();
            }
            catch (Exception exception)
            {
                throw new InvalidOperationException($"The battle's start-up failed in {name}.", exception);
            }
        }

        private static Task RunAtOnce(Action run)
        {
            run();
            return Task.CompletedTask;
        }
    }
}
