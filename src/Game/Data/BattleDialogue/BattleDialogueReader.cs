/*
 * Turns a CSV text into dialogue entries. The header line builds a map from column name to
 * position, and the same reader then handles each later line: split, count check, lookup by column
 * name, conversion. A header without a required column fails the whole read, while a
 * FormatException in a row costs just that row. The current row's values sit in a field, so a row
 * must be split before a column is looked up.
 */
using System.Globalization;
using System.Text;
using Ironwake.Engine;

namespace Ironwake.Data.BattleDialogue;

/// <summary>Reads the table of battle dialogue: comma-separated values below a line of column names.</summary>
internal sealed class BattleDialogueReader
{
    private const float DefaultDurationS = 5;

    private static readonly string[] RequiredColumns = ["BattleId", "Order", "Speaker", "LocKey"];

    private readonly Dictionary<string, int> _columns = [];
    private readonly int _numOfColumns;
    private string[] _values = [];

    private BattleDialogueReader(string header)
    {
        // Trimming also removes the carriage return that a Windows line ending leaves on the last
        // name.
        string[] names = header.Split(',', StringSplitOptions.TrimEntries);
        _numOfColumns = names.Length;
        for (int i = 0; i < names.Length; i++)
            _columns[names[i]] = i;

        if (RequiredColumns.FirstOrDefault(name => !_columns.ContainsKey(name)) is { } missing)
            throw new FormatException($"Required column '{missing}' not found in CSV header");
    }

    /// <summary>Reads all lines that can be read. The others are logged.</summary>
    public static List<BattleDialogueEntry> Read(string csv)
    {
        string[] lines = csv.Split('\n');
        BattleDialogueReader reader = new(lines[0]);
        List<BattleDialogueEntry> entries = [];
        for (int i = 1; i < lines.Length; i++)
        {
            // Blank lines, such as the one after a final line break, are passed over without a
            // warning.
            if (string.IsNullOrWhiteSpace(lines[i]))
                continue;

            try
            {
                entries.Add(reader.ReadEntry(lines[i]));
            }
            catch (FormatException exception)
            {
                Log.Warning($"[BattleDialogueDatabase] Skipping invalid row {i}: {exception.Message}");
            }
        }
        return entries;
    }

    /// <summary>Splits at commas, except those between double quotes.</summary>
    private static string[] Split(string line)
    {
        List<string> values = [];
        StringBuilder value = new();
        bool isQuoted = false;
        foreach (char character in line)
        {
            if (character == '"')
            {
                // The quotes themselves are dropped: a,"b,c",d gives the three values a / b,c / d.
                isQuoted = !isQuoted;
            }
            else if (character == ',' && !isQuoted)
            {
                values.Add(value.ToString());
                value.Clear();
            }
            else
            {
                value.Append(character);
            }
        }
        values.Add(value.ToString());
        return [.. values];
    }

    private static TEnum ParseName<TEnum>(string text) where TEnum : struct, Enum
    {
        // Spaces and case don't matter. Comparing with the names, instead of using Enum.Parse,
        // also turns away plain numbers.
        string name = text.Replace(" ", "");
        foreach (TEnum value in Enum.GetValues<TEnum>())
        {
            if (name.Equals(value.ToString(), StringComparison.OrdinalIgnoreCase))
                return value;
        }
        throw new FormatException(
            $"Invalid {typeof(TEnum).Name}: {text}. Must be one of {string.Join(", ", Enum.GetNames<TEnum>())}");
    }

    private BattleDialogueEntry ReadEntry(string line)
    {
        _values = Split(line);
        // With equal counts, each position in the column map is a valid index into the row. An
        // unquoted comma in a text ends up here.
        if (_values.Length != _numOfColumns)
            throw new FormatException($"{_values.Length} values for {_numOfColumns} columns");

        string eventName = Get("Event");
        DialogueEvent? dialogueEvent = eventName.Length > 0 ? ParseName<DialogueEvent>(eventName) : null;
        // A value that belongs to an event is read just when the row names an event; without one,
        // it stays null whatever the column holds.
        return new BattleDialogueEntry(
            Get("BattleId"),
            int.Parse(Get("Order"), CultureInfo.InvariantCulture),
            ParseName<DialogueSpeaker>(Get("Speaker")),
            Get("LocKey"),
            GetNumber("TimeS"),
            dialogueEvent,
            dialogueEvent is null ? null : GetNumber("EventValue"),
            GetNumber("DurationS") ?? DefaultDurationS);
    }

    /// <summary>
    /// An optional column that the header lacks reads like an empty cell.
    /// </summary>
    private string Get(string column) => _columns.TryGetValue(column, out int place) ? _values[place].Trim() : "";

    private float? GetNumber(string column)
    {
        string text = Get(column);
        return text.Length > 0 ? float.Parse(text, CultureInfo.InvariantCulture) : null;
    }
}
