using System.Numerics;
using Ironwake.Data.Settings;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>The base of what translates between a value and an entry of the drop-down on its object.</summary>
public abstract class DropdownController : SceneComponent
{
    /// <summary>−1 while a value is set that isn't offered.</summary>
    public int SelectedIndex
    {
        get => Dropdown.Index;
        protected set => Dropdown.Index = value;
    }

    public bool CanBeChanged { set => Dropdown.IsInteractable = value; }

    private Dropdown Dropdown => SceneObject.GetRequiredComponent<Dropdown>();

    protected void Fill(IEnumerable<DropdownOption> entries, int selectedIndex)
    {
        Dropdown.SetOptions(entries);
        Dropdown.SetSilently(selectedIndex);
        Dropdown.Changed -= OnChanged;
        Dropdown.Changed += OnChanged;
    }

    protected virtual void OnSelectionChanged() { }

    private void OnChanged(int index) => OnSelectionChanged();
}

/// <summary>Offers the difficulties that an opponent can play.</summary>
public sealed class DifficultyDropdown : DropdownController
{
    private readonly List<Difficulty> _difficulties = [.. Enum.GetValues<Difficulty>().Skip(1)];

    public event EventHandler? DifficultyChanged;

    /// <summary>One for each entry.</summary>
    public required IReadOnlyList<Sprite> DifficultySymbols { get; init; }

    public Difficulty Difficulty => _difficulties[Math.Max(0, SelectedIndex)];

    public void Initialise(Difficulty selectedDifficulty) => Fill(
        _difficulties.Select((difficulty, i) =>
            new DropdownOption(LocTableCache.CommonTable.GetString(EnumKeyCreator.CreateKey(difficulty)), DifficultySymbols[i])),
        IndexOf(selectedDifficulty));

    public void ResetToDefaults(Difficulty difficulty) => SelectedIndex = IndexOf(difficulty);

    protected override void OnSelectionChanged() => DifficultyChanged?.Invoke(this, EventArgs.Empty);

    private int IndexOf(Difficulty difficulty) => Math.Max(0, _difficulties.IndexOf(difficulty));
}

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

/// <summary>Offers the usual resolutions, the display's own, and the one that is set.</summary>
public sealed class ResolutionDropdown : DropdownController
{
    // What is set while no entry is chosen.
    private Vector2 _unlisted;

    public event EventHandler? ResolutionChanged;

    /// <summary>The widest first, and of equally wide ones the tallest.</summary>
    public required List<Vector2> Resolutions { get; init; }

    public Vector2 Resolution => SelectedIndex >= 0 ? Resolutions[SelectedIndex] : _unlisted;

    public static string FormatResolution(float width, float height) => $"{(int)width}x{(int)height}";

    public void Initialise(float selectedWidth, float selectedHeight)
    {
        _unlisted = new Vector2(selectedWidth, selectedHeight);
        Insert(GameHost.Current.Window.DisplaySize);
        Insert(_unlisted);
        Fill(Resolutions.Select(size => new DropdownOption(FormatResolution(size.X, size.Y))), Resolutions.LastIndexOf(_unlisted));
    }

    public void ResetToDefaults(float width, float height)
    {
        _unlisted = new Vector2(width, height);
        SelectedIndex = Resolutions.IndexOf(_unlisted);
    }

    protected override void OnSelectionChanged() => ResolutionChanged?.Invoke(this, EventArgs.Empty);

    /// <summary>One that is smaller than all others isn't offered.</summary>
    private void Insert(Vector2 resolution)
    {
        int place = Resolutions.FindIndex(other => other.X < resolution.X || other.X == resolution.X && other.Y <= resolution.Y);
        if (place >= 0 && !Resolutions.Contains(resolution))
            Resolutions.Insert(place, resolution);
    }
}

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
