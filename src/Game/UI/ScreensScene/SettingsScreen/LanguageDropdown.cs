using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Offers the game's languages, each by its own name. A language that isn't offered shows the first.</summary>
public sealed class LanguageDropdown : DropdownController
{
    public event EventHandler? LanguageChanged;

    /// <summary>As the settings store them.</summary>
    public required List<string> LanguageCodeNames { get; init; }

    public required IReadOnlyList<string> LanguageNativeNames { get; init; }

    public required IReadOnlyList<Sprite> FlagSymbols { get; init; }

    public string Language => LanguageCodeNames[Math.Max(0, SelectedIndex)];

    public void Initialise(string? selectedLanguage) =>
        Fill(FlagSymbols.Select((flag, i) => new DropdownOption(LanguageNativeNames[i], flag)), IndexOf(selectedLanguage));

    public void ResetToDefaults(string? language) => SelectedIndex = IndexOf(language);

    protected override void OnSelectionChanged() => LanguageChanged?.Invoke(this, EventArgs.Empty);

    private int IndexOf(string? language) => Math.Max(0, LanguageCodeNames.FindLastIndex(code => code == language));
}
