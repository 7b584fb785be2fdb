using Ironwake.UI.ScreensScene;

namespace Ironwake.Scenes.Test.UI;

/// <summary>The trash talk of every level, a click apart. There are no menus behind it, so its own buttons lead nowhere.</summary>
internal sealed class StoryDialogTestGod : TestGodBase
{
    private const int StartingLevelNum = 2;

    public required TrashScreenController TrashScreen { get; init; }

    public required LevelButtonsPanel LevelButtonsPanel { get; init; }

    protected override void Setup(Helper helper)
    {
        TrashScreen.SceneObject.IsActive = true;
        TrashScreen.StartBattleButton.SceneObject.IsActive = false;
        TrashScreen.HomeButton.SceneObject.IsActive = false;
        LevelButtonsPanel.Initialise(TrashScreen, StartingLevelNum);
    }
}
