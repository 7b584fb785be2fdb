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
