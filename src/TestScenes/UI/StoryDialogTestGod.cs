using Ironwake.UI.ScreensScene;

namespace Ironwake.Scenes.Test.UI;

/// <summary>The trash talk of every level, a click apart. There are no menus behind it, so its own buttons lead nowhere.</summary>
internal sealed class StoryDialogTestGod : TestGodBase
{
    public required TrashScreenController TrashScreen { get; init; }

    public required LevelButtonsPanel LevelButtonsPanel { get; init; }

    public int StartingLevelNum { get; init; } = 2;

    protected override void Setup(Helper helper)
    {
        TrashScreen.SceneObject.IsActive = true;
        TrashScreen.StartBattleButton.SceneObject.IsActive = false;
        TrashScreen.HomeButton.SceneObject.IsActive = false;
        LevelButtonsPanel.Initialise(TrashScreen, StartingLevelNum);
    }
}
