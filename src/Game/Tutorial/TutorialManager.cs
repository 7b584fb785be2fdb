using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Tutorial.Script;
using Ironwake.Tutorial.Steps;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Threading;

namespace Ironwake.Tutorial;

/// <summary>Runs the tutorial's script, and takes its words away when the script or the battle ends.</summary>
public sealed class TutorialManager : SceneComponent
{
    /// <summary>Enough for all that is taught, on every hull.</summary>
    private const int ExtraDrones = 4;

    private TutorialStepConsumer _consumer = null!;
    private ExplanationPanel _explanationPanel = null!;
    private GameEndMonitor _gameEndMonitor = null!;
    private Highlighter? _highlighter;
    private bool _isResized;

    /// <summary>What the player is being shown, if anything.</summary>
    public IHighlightable? Highlighted => _highlighter?.Highlighted;

    public void Initialise(TutorialArgs args, ExplanationPanel explanationPanel, IButton menuButton, HighlighterInitialiser highlighterInitialiser)
    {
        ICamera camera = args.CameraComponents.MainCamera;
        _explanationPanel = explanationPanel;
        _highlighter = new Highlighter(
            new CompositeHighlighter(highlighterInitialiser.CreateHighlighter(camera), explanationPanel), new HighlightArgsFactory(camera));

        _consumer = new TutorialStepConsumer(new MasterTutorialStepsFactory(_highlighter, explanationPanel, menuButton, args).CreateSteps());
        _consumer.Completed += OnEnded;
        _gameEndMonitor = args.GameEndMonitor;
        _gameEndMonitor.GameEnded += OnEnded;

        args.PlayerCruiser.DroneManager.NumOfDrones += ExtraDrones;
        args.PlayerCruiser.BuildingMonitor.BuildingCompleted += ProtectDefence;
    }

    public void StartTutorial() => _consumer.StartNextTask();

    protected override void OnCreated() => GameHost.Current.Screen.Resized += OnResized;

    protected override void OnGone() => GameHost.Current.Screen.Resized -= OnResized;

    // The mask lets clicks through its hole alone, so the hole has to follow when the window moves things about.
    protected override void OnLateFrame()
    {
        if (_isResized)
            _highlighter?.Refresh();
        _isResized = false;
    }

    // On some hulls the bomber would get the turret first, and the player has no way to build another.
    private static void ProtectDefence(object? sender, BuildingCompletedEventArgs e)
    {
        if (e.CompletedBuilding.Category == BuildingCategory.Defence)
            e.CompletedBuilding.SetBuildingImmunity(true);
    }

    private void OnResized() => _isResized = true;

    private void OnEnded(object? sender, EventArgs e)
    {
        _consumer.Completed -= OnEnded;
        _gameEndMonitor.GameEnded -= OnEnded;
        _explanationPanel.IsVisible = false;
    }
}

/// <summary>Runs steps one after the other. Those that end at once follow each other within one call.</summary>
public sealed class TutorialStepConsumer(IEnumerable<TutorialStep> steps)
{
    private readonly Queue<TutorialStep> _tutorialSteps = new(steps);

    public event EventHandler? Completed;

    public void StartNextTask()
    {
        if (_tutorialSteps.TryDequeue(out TutorialStep? step))
            step.Start(StartNextTask);
        else
            Completed?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>All of a battle that the tutorial points at or steers.</summary>
/// <param name="Deferrer">Waits in game time.</param>
public sealed record TutorialArgs(
    ICruiser PlayerCruiser,
    ICruiser AICruiser,
    TutorialHelper TutorialProvider,
    IDeferrer Deferrer,
    CameraComponents CameraComponents,
    BattleHud Hud,
    UIManager UIManager,
    GameEndMonitor GameEndMonitor);
