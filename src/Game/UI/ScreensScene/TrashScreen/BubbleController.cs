using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.TrashScreen;

/// <summary>What one captain says.</summary>
public sealed class BubbleController : SceneBehaviourWrapper
{
    public required Label CharacterName { get; init; }

    public required Label MessageText { get; init; }

    /// <summary>Fills the bubble and shows it.</summary>
    public void Initialise(string name, string text)
    {
        CharacterName.Text = name;
        MessageText.Text = text;
        IsVisible = true;
    }
}
