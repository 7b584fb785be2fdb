/*
 * Numbers the level buttons by their order, from 1, and shows the trash talk of the chosen one.
 * Initialise must come first, as it supplies the screen that ChangeLevel uses.
 */
using Ironwake.Data;
using Ironwake.UI.ScreensScene;

namespace Ironwake.Scenes.Test.UI;

/// <summary>Buttons that show the trash talk of any level.</summary>
internal sealed class LevelButtonsPanel : SceneComponent
{
    private TrashScreenController _trashScreen = null!;

    public void Initialise(TrashScreenController trashScreen, int startingLevelNum)
    {
        _trashScreen = trashScreen;
        foreach ((int index, TrashScreenLevelButtonController button) in SceneObject.GetComponentsInChildren<TrashScreenLevelButtonController>().Index())
        {
            button.Initialise(this, index + 1);
            if (index + 1 == startingLevelNum)
                button.ChangeLevel();
        }
    }

    public void ChangeLevel(int levelNum)
    {
        // Stored before the screen is presented, because OnPresenting gets no parameter that could
        // tell it the level.
        ApplicationModel.SelectedLevel = levelNum;
        _trashScreen.OnPresenting(activationParameter: null);
    }
}
