using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>One order and its key. A click selects the row, and it takes the keys that are pressed until the next click.</summary>
public sealed class HotkeyRow : SceneComponent, IPointerClick
{
    public event EventHandler? Enabled;

    public required HotkeyValueFeedback Feedback { get; init; }

    /// <summary>Enabled exactly while the row is selected, so not at first.</summary>
    public required HotkeyValue Value { get; init; }

    public void Initialise(IInput input, KeyCode key, HotkeysPanel panel)
    {
        Feedback.Initialise(NameOf(key));
        Value.Initialise(input, key);
        Value.Key.ValueChanged += (_, _) => Feedback.Value = NameOf(Value.Key.Value);
        panel.RowEnabled += (_, e) => SetEnabled(e.RowEnabled == this);
    }

    public void SetEnabled(bool isEnabled)
    {
        Value.IsEnabled = isEnabled;
        Feedback.IsSelected = isEnabled;
    }

    public void ResetToDefaults(KeyCode key)
    {
        SetEnabled(false);
        Value.ResetToDefaults(key);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary)
            return;

        SetEnabled(!Value.IsEnabled);
        if (Value.IsEnabled)
            Enabled?.Invoke(this, EventArgs.Empty);
    }

    private static string NameOf(KeyCode key) => key switch
    {
        >= KeyCode.Alpha0 and <= KeyCode.Alpha9 => $"{(char)key}",
        KeyCode.None or KeyCode.Space => LocTableCache.ScreensSceneTable.GetString($"UI/SettingsScreen/Keys/{key}"),
        _ => $"{key}",
    };
}
