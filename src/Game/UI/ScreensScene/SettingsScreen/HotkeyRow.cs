using Ironwake.Engine;
using Ironwake.Engine.Input;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.Properties;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>One order and its key. A click selects the row, and it takes the keys that are pressed until the next click.</summary>
public sealed class HotkeyRow : SceneComponent, IPointerClick
{
    private EscapeHandler _escape = null!;

    public event EventHandler? Enabled;

    public required HotkeyValueFeedback Feedback { get; init; }

    /// <summary>Enabled exactly while the row is selected, so not at first.</summary>
    public required HotkeyValue Value { get; init; }

    public void Initialise(IInput input, KeyCode key, HotkeysPanel panel)
    {
        _escape = SceneObject.AddComponent(new EscapeHandler(() => SetEnabled(false), EscapeRank.Dialog) { IsEnabled = false });
        Feedback.Initialise(NameOf(key));
        Value.Initialise(input, key);
        Value.Key.ValueChanged += (_, _) => Feedback.Value = NameOf(Value.Key.Value);
        panel.RowEnabled += (_, e) => SetEnabled(e.RowEnabled == this);
    }

    public void SetEnabled(bool isEnabled)
    {
        Value.IsEnabled = _escape.IsEnabled = isEnabled;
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

public sealed class HotkeyRowEnabledEventArgs(HotkeyRow rowEnabled) : EventArgs
{
    /// <summary>The row that has just been selected.</summary>
    public HotkeyRow RowEnabled { get; } = rowEnabled;
}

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
        if (_input?.GetFirstKeyDown() is { } pressed and not KeyCode.None)
            _key.Value = pressed;
    }
}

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
        IsSelected = false;
    }
}
