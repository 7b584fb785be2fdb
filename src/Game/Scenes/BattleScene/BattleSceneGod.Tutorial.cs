using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Tutorial;
using Ironwake.UI.BattleScene;

namespace Ironwake.Scenes.BattleScene;

// The tutorial, and the hints of the first battles, which use its panel.
public sealed partial class BattleSceneGod
{
    private TutorialHelper? _tutorialProvider;

    public required TutorialInitialiser TutorialInitialiser { get; init; }

    /// <summary>What has no place in a lesson.</summary>
    public IReadOnlyList<SceneObject> IllegalTutorialSettings { get; init; } = [];

    /// <summary>Makes any battle but the Gauntlet's the tutorial, for a scene that is opened alone. Set it before the first frame.</summary>
    public bool IsTutorial { get; set; }

    private void ForceTutorialIfAsked()
    {
        if (!IsTutorial || ApplicationModel.Mode == GameMode.Gauntlet)
            return;

        ApplicationModel.Mode = GameMode.Tutorial;
        SetEditorSelectedLevel(1);
    }

    private void StartTutorialOrHints()
    {
        if (_tutorialProvider is not null)
        {
            foreach (SceneObject setting in IllegalTutorialSettings)
                setting.IsActive = false;
            TutorialInitialiser.StartTutorial(
                new TutorialArgs(PlayerCruiser, AICruiser, _tutorialProvider, Components.Deferrer, CameraComponents, Hud, UIManager, GameEndMonitor));
        }
        else if (SceneHelper.ShowInGameHints)
        {
            TutorialInitialiser.StartHints(PlayerCruiser, AICruiser, GameEndMonitor);
            UIManager.SetExplanationPanel(TutorialInitialiser.ExplanationPanel);
        }
        else
        {
            TutorialInitialiser.SceneObject.Destroy();
        }
    }
}
