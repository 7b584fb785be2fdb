using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.SettingsScreen;

namespace Ironwake.UI.BattleScene.ToolTips;

/// <summary>Lets the image on its object and the tooltip's text be seen only while the player's switch for them is on.</summary>
public sealed class ToolTipActivator : SceneComponent
{
    public required ToggleController ToggleController { get; init; }

    public required SceneObject ToolTipTextDisplay { get; init; }

    /// <summary>Follows the initialisation of the switch.</summary>
    public void Initialise()
    {
        ToggleController.IsChecked.ValueChanged += (_, _) => Apply();
        Apply();
    }

    private void Apply() =>
        ToolTipTextDisplay.IsActive = SceneObject.GetRequiredComponent<Image>().IsEnabled = ToggleController.IsChecked.Value;
}
