/*
 * Puts a key's name on a label and switches an image with the row's selection.
 */
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Shows a row's key, and whether the row waits for another.</summary>
public sealed class HotkeyValueFeedback : SceneComponent
{
    public required Label Text { get; init; }

    public required Image SelectedFeedback { get; init; }

    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            SelectedFeedback.SceneObject.IsActive = value;
        }
    }

    public string Value { set => Text.Text = value; }

    public void Initialise(string text)
    {
        Value = text;
        // Set even though the value starts as false, because the setter also switches off the
        // image, which may be active in the scene.
        IsSelected = false;
    }
}
