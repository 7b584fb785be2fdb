/*
 * Holds a row's key and replaces it from the input on each frame; listeners to Key carry the
 * change to the label and the panel.
 */
using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>The key of one row. While it is enabled, it takes whichever key is pressed.</summary>
public sealed class HotkeyValue : SceneComponent
{
    private readonly SettableBroadcastingProperty<KeyCode> _key = new(KeyCode.None);
    private IInput? _input;

    public IBroadcastingProperty<KeyCode> Key => _key;

    public void Initialise(IInput input, KeyCode key)
    {
        _input = input;
        _key.Value = key;
    }

    public void ResetToDefaults(KeyCode key) => _key.Value = key;

    protected override void OnFrame()
    {
        // Before Initialise, or when no key went down, the pattern fails and the old key stays.
        if (_input?.GetFirstKeyDown() is { } pressed and not KeyCode.None)
            _key.Value = pressed;
    }
}
