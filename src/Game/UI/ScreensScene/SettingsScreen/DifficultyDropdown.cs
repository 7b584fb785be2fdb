/*
 * Turns the difficulty values into drop-down entries and the chosen entry back into a value. Both
 * ways go through one list, so an entry's index is its place in that list.
 */
using Ironwake.Data.Settings;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.ScreensScene.SettingsScreen;

/// <summary>Offers the difficulties that an opponent can play.</summary>
public sealed class DifficultyDropdown : DropdownController
{
    /// <summary>
    /// The lowest enum value is left out, so entry 0 stands for the second value, entry 1 for the
    /// third.
    /// </summary>
    private readonly List<Difficulty> _difficulties = [.. Enum.GetValues<Difficulty>().Skip(1)];

    public event EventHandler? DifficultyChanged;

    /// <summary>One for each entry.</summary>
    public required IReadOnlyList<Sprite> DifficultySymbols { get; init; }

    public Difficulty Difficulty => _difficulties[Math.Max(0, SelectedIndex)];

    /// <summary>
    /// DifficultySymbols is read by entry index, so it has no picture for the value left out and
    /// needs at least one for each of the others.
    /// </summary>
    public void Initialise(Difficulty selectedDifficulty) => Fill(
        _difficulties.Select((difficulty, i) =>
            new DropdownOption(LocTableCache.CommonTable.GetString(EnumKeyCreator.CreateKey(difficulty)), DifficultySymbols[i])),
        IndexOf(selectedDifficulty));

    public void ResetToDefaults(Difficulty difficulty) => SelectedIndex = IndexOf(difficulty);

    protected override void OnSelectionChanged() => DifficultyChanged?.Invoke(this, EventArgs.Empty);

    /// <summary>
    /// A difficulty that isn't offered gives −1 in the list and so becomes the first entry.
    /// </summary>
    private int IndexOf(Difficulty difficulty) => Math.Max(0, _difficulties.IndexOf(difficulty));
}
