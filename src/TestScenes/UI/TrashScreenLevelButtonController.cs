/*
 * Shows a level number on its label and passes that number to the panel when ChangeLevel is
 * called. Initialise must run first, since until then the panel is null and ChangeLevel would
 * throw.
 */
using Ironwake.Engine.Interface;

namespace Ironwake.Scenes.Test.UI;

/// <summary>One of the <see cref="LevelButtonsPanel"/>'s.</summary>
internal sealed class TrashScreenLevelButtonController : SceneComponent
{
    private LevelButtonsPanel _levelButtonsPanel = null!;
    private int _levelNum;

    public required Label LevelNumText { get; init; }

    public void Initialise(LevelButtonsPanel levelButtonsPanel, int levelNum)
    {
        (_levelButtonsPanel, _levelNum) = (levelButtonsPanel, levelNum);
        LevelNumText.Text = $"{levelNum}";
    }

    public void ChangeLevel() => _levelButtonsPanel.ChangeLevel(_levelNum);
}
