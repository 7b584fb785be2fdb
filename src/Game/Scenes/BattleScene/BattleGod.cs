using Ironwake.Data;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.BattleScene;

/// <summary>
/// Sets up a battle, phase by phase. Here are the phases that every battle has, alone or online. Frames go on while a
/// phase waits for something to load, so the screen stays covered and the camera still until the last one.
/// </summary>
public abstract partial class BattleGod : SceneComponent
{
    // What listens to things that outlive the scene.
    private readonly List<IManagedDisposable> _disposables = [];
    private PauseGameManager _pauseGameManager = null!;

    public required BattleSceneGodComponents Components { get; init; }

    /// <summary>Which side is the player's. It can be changed until the first frame.</summary>
    public BattleRole Role { get; set; } = BattleRole.Lone;

    /// <summary>True once the battle has begun; never, if its start-up has failed.</summary>
    public bool IsReady { get; private set; }

    protected static SettingsManager Settings => DataProvider.SettingsManager;

    protected IBattleSceneHelper SceneHelper { get; set; } = null!;

    protected BattleSetting Setting { get; set; } = null!;

    protected NavigationPermitters Permitters { get; } = new();

    /// <summary>Says when the music ends.</summary>
    protected abstract IBattleCompletionHandler Completion { get; }

    protected override void OnGone()
    {
        GameHost.Current.Screen.Resized -= UpdateCamera;
        foreach (IManagedDisposable disposable in _disposables)
            disposable.DisposeManagedState();
    }

    protected void DisposeWithScene(IManagedDisposable disposable) => _disposables.Add(disposable);

    protected async Task RunAsync(Phase[] phases)
    {
        // The player may leave while a phase waits.
        for (int i = 0; i < phases.Length && this.Exists(); i++)
            await phases[i].RunAsync();
    }

    protected void PrepareScene()
    {
        PrioritisedSoundKeys.SetSoundKeys(Settings.AltDroneSounds);
        Components.Initialise(Settings);
        Components.UpdaterProvider.SwitchableUpdater.Enabled = false;
        _pauseGameManager = new PauseGameManager(TimeIW.Instance);
        StartIntroVignetteSlow();
    }

    protected void OpenBattle()
    {
        ResumeIntroVignetteFullSpeed();
        Components.UpdaterProvider.SwitchableUpdater.Enabled = true;
        IsReady = true;
    }

    /// <summary>One piece of the start-up. If it fails, the error says which it was.</summary>
    protected sealed class Phase(Func<Task> run, string name)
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
