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
        string[] names = header.Split(',', StringSplitOptions.TrimEntries);
        _numOfColumns = names.Length;
        for (int i = 0; i < names.Length; i++)
            _columns[names[i]] = i;

        if (RequiredColumns.FirstOrDefault(name => !_columns.ContainsKey(name)) is { } missing)
            throw new FormatException($"Required column '{missing}' not found in CSV header");
    }

    /// <summary>Reads the lines that have a value for every column. Those with a wrong value are logged.</summary>
    public static List<BattleDialogueEntry> Read(string csv)
    {
        string[] lines = csv.Split('\n');
        if (lines.Length < 2)
            throw new FormatException("CSV must have at least a header row and one data row");

        BattleDialogueReader reader = new(lines[0]);
        List<BattleDialogueEntry> entries = [];
        for (int i = 1; i < lines.Length; i++)
        {
            string[] values = Split(lines[i]);
            if (values.Length != reader._numOfColumns)
                continue;

            try
            {
                entries.Add(reader.ReadEntry(values));
            }
            catch (Exception exception) when (exception is FormatException or OverflowException)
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

    private static DialogueSpeaker ParseSpeaker(string text) =>
        ParseName<DialogueSpeaker>(text) ?? throw new FormatException($"Invalid speaker: {text}. Must be 'Player' or 'Enemy'");

    private static DialogueEvent ParseEvent(string text) =>
        ParseName<DialogueEvent>(text.Replace(" ", "")) ?? throw new FormatException(
            $"Invalid event: {text}. Must be 'PlayerFirstDamage', 'EnemyHealthBelow', or 'PlayerHealthBelow'");

    private static TEnum? ParseName<TEnum>(string name) where TEnum : struct, Enum
    {
        foreach (TEnum value in Enum.GetValues<TEnum>())
        {
            if (name.Equals(value.ToString(), StringComparison.OrdinalIgnoreCase))
                return value;
        }
        return null;
    }

    private BattleDialogueEntry ReadEntry(string[] values)
    {
        _values = values;
        string eventName = Get("Event");
        DialogueEvent? dialogueEvent = eventName.Length > 0 ? ParseEvent(eventName) : null;
        return new BattleDialogueEntry(
            Get("BattleId"),
            int.Parse(Get("Order"), CultureInfo.InvariantCulture),
            ParseSpeaker(Get("Speaker")),
            Get("LocKey"),
            GetNumber("TimeS"),
            dialogueEvent,
            dialogueEvent is null ? null : GetNumber("EventValue"),
            GetNumber("DurationS") ?? DefaultDurationS);
    }

    private string Get(string column) => _columns.TryGetValue(column, out int place) ? _values[place].Trim() : "";

    private float? GetNumber(string column)
    {
        string text = Get(column);
        return text.Length > 0 ? float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) : null;
    }
}
