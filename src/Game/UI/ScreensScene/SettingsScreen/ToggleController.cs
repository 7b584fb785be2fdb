using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Keeps the state of the toggle on or below its object in a property that others watch.</summary>
public sealed class ToggleController : SceneComponent
{
    private readonly SettableBroadcastingProperty<bool> _isChecked = new(false);
    private Toggle _toggle = null!;

    public IBroadcastingProperty<bool> IsChecked => _isChecked;

    /// <summary>Called once.</summary>
    public void Initialise(bool isChecked)
    {
        _toggle = SceneObject.GetComponentsInChildren<Toggle>(includeInactive: true)[0];
        _toggle.Changed += isOn => _isChecked.Value = isOn;
        ResetToDefaults(isChecked);
    }

    public void ResetToDefaults(bool isChecked)
    {
        _isChecked.Value = isChecked;
        _toggle.IsOn = isChecked;
    }
}
