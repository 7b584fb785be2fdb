using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Offers a list of texts.</summary>
public sealed class StringDropdown : DropdownController
{
    public event EventHandler? SelectionChanged;

    /// <param name="initialValue">The first is chosen if it isn't among the values.</param>
    public void Initialise(IEnumerable<string> values, string? initialValue)
    {
        List<string> texts = [.. values];
        Fill(texts.Select(text => new DropdownOption(text)), Math.Max(0, texts.FindLastIndex(text => text == initialValue)));
    }

    protected override void OnSelectionChanged() => SelectionChanged?.Invoke(this, EventArgs.Empty);
}
