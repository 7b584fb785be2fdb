namespace Ironwake.UI.ScreensScene.SettingsScreen;

public sealed class HotkeyRowEnabledEventArgs(HotkeyRow rowEnabled) : EventArgs
{
    /// <summary>The row that has just been selected.</summary>
    public HotkeyRow RowEnabled { get; } = rowEnabled;
}
