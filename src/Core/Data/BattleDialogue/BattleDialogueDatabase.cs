using Ironwake.Engine;

namespace Ironwake.Data.BattleDialogue;

/// <summary>What the captains say by radio during battles. The table is loaded when it is first asked for.</summary>
public static class BattleDialogueDatabase
{
    public const string Address = "BattleDialogue/BattleDialogueConfig";

    private static List<BattleDialogueEntry>? _entries;

    public static bool HasDialogueForBattle(string battleId) =>
        Entries.Exists(entry => entry.BattleId == battleId);

    /// <summary>A battle's lines in their order.</summary>
    public static List<BattleDialogueEntry> GetDialogueForBattle(string battleId) =>
        [.. Entries.Where(entry => entry.BattleId == battleId).OrderBy(entry => entry.Order)];

    /// <summary>Forgets the table, which is loaded again when it is next asked for.</summary>
    public static void Reset() => _entries = null;

    private static List<BattleDialogueEntry> Entries => _entries ??= Load();

    private static List<BattleDialogueEntry> Load()
    {
        if (!GameHost.Current.Assets.TryLoad(Address, out string? csv))
        {
            Log.Warning(
                $"[BattleDialogueDatabase] CSV file not found at Resources/{Address}.csv - no scripted dialogue will be available.");
            return [];
        }

        try
        {
            return BattleDialogueReader.Read(csv);
        }
        catch (FormatException exception)
        {
            Log.Error($"[BattleDialogueDatabase] Failed to parse {Address}.csv: {exception.Message}");
            return [];
        }
    }
}

/// <summary>
/// A line that a captain says during a battle: at its time or at its event, whichever comes first, or never if it has
/// neither.
/// </summary>
/// <param name="BattleId">"LV" or "SQ" and the number of the level or side quest in three digits.</param>
/// <param name="Order">The line's place in its battle.</param>
/// <param name="LocKey">The key of the line's text.</param>
/// <param name="TimeS">Seconds since the battle began.</param>
/// <param name="EventValue">The share of health at which an event about health happens.</param>
/// <param name="DurationS">How many seconds the line stays.</param>
public sealed record BattleDialogueEntry(
    string BattleId,
    int Order,
    DialogueSpeaker Speaker,
    string LocKey,
    float? TimeS,
    DialogueEvent? Event,
    float? EventValue,
    float DurationS)
{
    public override string ToString()
    {
        string time = TimeS is null ? "no-time" : $"{TimeS}s";
        string cause = Event is null ? "no-event" : EventValue is null ? $"{Event}" : $"{Event}({EventValue})";
        return $"BattleDialogueEntry: {BattleId}#{Order} {Speaker}:{LocKey} @{time} {cause} for {DurationS}s";
    }
}

/// <summary>What in a battle may make a captain speak.</summary>
public enum DialogueEvent
{
    PlayerFirstDamage = 0,
    EnemyHealthBelow = 1,
    PlayerHealthBelow = 2,
}

public enum DialogueSpeaker
{
    Player = 0,
    Enemy = 1,
}
