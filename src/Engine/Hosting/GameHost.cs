using Ironwake.Engine.Animation;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Localisation;
using Ironwake.Engine.Network;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Engine.Storage;

namespace Ironwake.Engine;

/// <summary>
/// Owns everything that runs and advances it frame by frame. The program calls <see cref="Advance"/> 60 times a
/// second; tests call it as fast as it goes, without a window. The game goes the same way in both.
/// </summary>
public sealed class GameHost : IDisposable
{
    /// <summary>How long a quit can be held back, in seconds of real time.</summary>
    public const float LongestQuitDelay = 2;

    private static GameHost? _current;

    private readonly SynchronizationContext? _contextBefore;
    private readonly List<SceneObject> _graves = [];
    private readonly bool _leavesFiles;
    private QuitRequest? _quitRequest;
    private float _quitRequestedAt;

    /// <summary>Starts a host and makes it the current one.</summary>
    public GameHost(HostOptions? options = null)
    {
        if (_current is not null)
            throw new InvalidOperationException("There is a host already; dispose it first.");
        _current = this;

        options ??= new HostOptions();
        TimeProvider = new HostTimeProvider(Clock, options.UsesMachineDate);
        IsDrawn = options.IsDrawn;
        Callbacks = new CallbackRegister(IsDrawn);
        Drawing = new DrawingSystem(IsDrawn);
        _leavesFiles = options.Folder is not null;
        Folder = options.Folder ?? PersistentFolder.Temporary();
        Preferences = new Preferences(Folder, options.PreferencesSuffix);
        Texts = new TextCatalogue(Assets);
        Timers = new Timers(Clock);
        Scenes = new SceneDirector();
        Window = new NoWindow(Screen);
        _contextBefore = SynchronizationContext.Current;
        TaskScheduler.UnobservedTaskException += LogUnobserved;
    }

    /// <summary>Raised when the window is to close or the game wants to end.</summary>
    public event Action<QuitRequest>? QuitRequested;

    /// <summary>Raised when the window comes to the front (true) or another one does.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The running host.</summary>
    public static GameHost Current => _current ?? ThrowNoHost();

    public static bool IsRunning => _current is not null;

    public Clock Clock { get; } = new();

    /// <summary>The time for asynchronous delays and dates.</summary>
    public TimeProvider TimeProvider { get; }

    public Timers Timers { get; }

    public MainThreadContext MainThread { get; } = new();

    public SceneDirector Scenes { get; }

    /// <summary>Everything that can be loaded by address.</summary>
    public AssetCatalogue Assets { get; } = new();

    public TextCatalogue Texts { get; }

    /// <summary>The folder for everything that lasts.</summary>
    public PersistentFolder Folder { get; }

    public Preferences Preferences { get; }

    public GameScreen Screen { get; } = new();

    /// <summary>The window around the picture. The program that opens one sets it.</summary>
    public IWindow Window { get; set; }

    public InputState Input { get; } = new();

    public InterfaceSystem Interface { get; } = new();

    /// <summary>Brings pointer events to the interface first, then to world objects.</summary>
    public PointerRouter Pointer { get; } = new();

    public PhysicsWorld Physics { get; } = new();

    public AnimationSystem Animation { get; } = new();

    public DrawingSystem Drawing { get; }

    public SoundSystem Sound { get; } = new();

    /// <summary>True once the game may end; the program then closes its window.</summary>
    public bool HasQuit { get; private set; }

    public bool IsPaused { get; private set; }

    /// <summary>
    /// Whether anybody will ask for a picture. Game code may ask only to leave out a short effect that nothing waits for
    /// and that draws none of the game's random numbers.
    /// </summary>
    public bool IsDrawn { get; }

    internal CallbackRegister Callbacks { get; }

    internal NetSession? Network { get; set; }

    /// <summary>Runs one frame of <see cref="Clock.FrameLength"/>, without drawing it.</summary>
    public void Advance()
    {
        TakeMainThread();
        Clock.BeginFrame();
        Input.BeginFrame();
        Network?.Receive();
        Pointer.Dispatch();
        while (Clock.TryBeginStep())
            RunStep();

        Callbacks.RunFirstFrames();
        Callbacks.RunFrames();
        Timers.RunDue();
        ((HostTimeProvider)TimeProvider).FireDue();
        MainThread.Pump();
        Animation.Advance();
        Callbacks.RunLateFrames();
        Network?.Send();
        Callbacks.RunShows();
        BuryDestroyed();
        Sound.Advance();
        Preferences.Save();
        DecideQuit();
    }

    /// <summary>
    /// Makes asynchronous work that the calling thread starts come back to it. Every frame does so too; call it
    /// where work starts before the first frame.
    /// </summary>
    public void TakeMainThread() => SynchronizationContext.SetSynchronizationContext(MainThread);

    /// <summary>A task that ends after so much real time, also while the game is paused.</summary>
    public Task Delay(TimeSpan time, CancellationToken cancellation = default) =>
        Task.Delay(time, TimeProvider, cancellation);

    /// <summary>
    /// Waits for some work, but no longer than so much real time, and tells whether it ended. Its failure is left for
    /// whoever awaits it then; work that is late goes on, and its failure is nobody's concern.
    /// </summary>
    public async Task<bool> EndsWithinAsync(Task work, TimeSpan time)
    {
        using CancellationTokenSource patience = new();
        bool hasEnded = await Task.WhenAny(work, Delay(time, patience.Token)) == work;
        patience.Cancel();
        if (!hasEnded)
            _ = work.ContinueWith(late => late.Exception, TaskScheduler.Default);
        return hasEnded;
    }

    /// <summary>Tells the game that it is paused (its window minimised) or goes on.</summary>
    public void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;
        IsPaused = isPaused;
        Callbacks.RunApplicationPause();
    }

    public void ReportFocus(bool hasFocus) => Listeners.Tell(FocusChanged, hasFocus, nameof(FocusChanged));

    /// <summary>Asks the game to end. <see cref="HasQuit"/> follows in this or a later frame.</summary>
    public void RequestQuit()
    {
        if (_quitRequest is not null)
            return;

        QuitRequest request = new();
        Listeners.Tell(QuitRequested, request, nameof(QuitRequested));
        _quitRequest = request;
        _quitRequestedAt = Clock.RealTime;
    }

    public void Dispose()
    {
        if (_current != this)
            return;

        Scenes.UnloadAll();
        BuryDestroyed();
        Preferences.Save(isLast: true);
        if (!_leavesFiles)
            Directory.Delete(Folder.Path, recursive: true);
        TaskScheduler.UnobservedTaskException -= LogUnobserved;
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        _current = null;
    }

    /// <summary>Takes a destroyed object out of its scene at the end of the frame.</summary>
    internal void BuryLater(SceneObject destroyed) => _graves.Add(destroyed);

    // Apart, so that reading the host is no call.
    private static GameHost ThrowNoHost() => throw new InvalidOperationException("No host is running.");

    private void RunStep()
    {
        Callbacks.RunFirstFrames();
        Callbacks.RunSteps();
        Physics.Step(Clock.DeltaTime);
        Clock.EndStep();
    }

    private void BuryDestroyed()
    {
        for (int i = 0; i < _graves.Count; i++)
            _graves[i].Bury();
        _graves.Clear();
    }

    private void DecideQuit()
    {
        if (_quitRequest is { } request
            && (request.IsWorkDone || Clock.RealTime - _quitRequestedAt >= LongestQuitDelay))
        {
            HasQuit = true;
        }
    }

    private static void LogUnobserved(object? sender, UnobservedTaskExceptionEventArgs arguments)
    {
        Log.Exception(arguments.Exception, "Unobserved task");
        arguments.SetObserved();
    }
}
