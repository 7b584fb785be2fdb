/*
 * Writes a block of figures for a finished battle to a log file, and lets the panel clear that
 * file or show its path. The two static logging methods each pass a sequence of lines to
 * AppendBlock, which adds the header and footer and appends the whole as one text. The lone battle
 * is read from BattleSceneGod, the online one from the current PvPDestructionRecap. Both sequences
 * end with lines of C# that can be pasted into the simulation commands.
 */
using System.Globalization;
using Ironwake.Buildables;
using Ironwake.Data;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.Scenes.BattleScene;
using static System.FormattableString;

namespace Ironwake.Utils.Debugging;

// The figures of every battle, also written as the arguments of the commands that simulate one. It needs no panel.
public sealed partial class AdminPanel
{
    private static readonly LogFile BattleLog = new("battle_log.txt");

    public static string BattleLogPath => BattleLog.Path;

    /// <summary>
    /// The invariant culture keeps the format the same whatever the language of the device.
    /// </summary>
    private static string Date => GameHost.Current.TimeProvider.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public static void LogPvEBattleValues() => AppendBlock("PvE", "Battle values", "battle values", DescribeLoneBattle());

    public static void LogPvPBattleValues() => AppendBlock("PvP", "PvP battle values", "PvP battle values", DescribeOnlineBattle());

    public void ClearBattleLog()
    {
        if (!File.Exists(BattleLogPath))
        {
            ShowMessage("No battle log file found to clear.");
            return;
        }

        // Only file and access errors become a message. Other exceptions go on to the caller.
        try
        {
            BattleLog.Delete();
            ShowMessage($"Battle log cleared: {BattleLogPath}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ShowMessage($"Failed to clear log: {exception.Message}", isError: true);
        }
    }

    public void ShowBattleLogPath() => ShowMessage($"Battle log path:\n{BattleLogPath}");

    /// <summary>
    /// The lines come from iterator methods, whose bodies run only when the sequence is enumerated.
    /// That happens inside the try, so an exception while the figures are gathered, such as a
    /// missing dictionary key, is logged here and does not reach the code that ends the battle.
    /// </summary>
    private static void AppendBlock(string kind, string subject, string failedSubject, IEnumerable<string> lines)
    {
        try
        {
            // The two empty strings at the end become a line break after the rule and one blank
            // line, which sets this block off from the next.
            string[] block = [$"=== {kind} BATTLE LOG === {Date}", $"Mode: {ApplicationModel.Mode}", .. lines, "", new('=', 40), "", ""];
            BattleLog.Append(string.Join('\n', block));
            Log.Information($"[AdminPanel] {subject} logged to: {BattleLogPath}");
        }
        catch (Exception exception)
        {
            Log.Error($"[AdminPanel] Failed to log {failedSubject}: {exception.Message}");
        }
    }

    /// <summary>
    /// Needs an entry in the dictionary for each of the four target types listed below and for
    /// PlayedTime, because these are looked up by index.
    /// </summary>
    private static IEnumerable<string> DescribeLoneBattle()
    {
        IReadOnlyDictionary<TargetType, DeadBuildableCounter> dead = BattleSceneGod.DeadBuildables;
        yield return $"SelectedLevel: {Game.SelectedLevel}";
        yield return $"NumOfLevelsCompleted: {Game.NumOfLevelsCompleted}";
        yield return "";
        yield return "--- deadBuildables ---";
        foreach ((TargetType type, DeadBuildableCounter counter) in dead)
            yield return Invariant($"  {type}: Damage={counter.GetTotalDamageInCredits()}, Destroyed={counter.GetTotalDestroyed()}, Time={counter.GetPlayedTime():F2}s");

        yield return "";
        yield return $"enemyCruiserSprite: {BattleSceneGod.EnemyCruiserSprite?.Name ?? "NULL"}";
        yield return $"enemyCruiserName: {(BattleSceneGod.EnemyCruiserName is "" ? "NULL" : BattleSceneGod.EnemyCruiserName)}";
        yield return "";
        yield return "--- Suggested SimulatePvEWin values ---";
        foreach (TargetType type in new[] { TargetType.Aircraft, TargetType.Ships, TargetType.Cruiser, TargetType.Buildings })
        {
            // The cruiser is written with a count of 1 whatever its counter says. With a count of
            // 0, CreateDamageCounter would add nothing and its damage would be lost.
            long count = type == TargetType.Cruiser ? 1 : dead[type].GetTotalDestroyed();
            yield return $"  CreateDamageCounter({dead[type].GetTotalDamageInCredits()}, {count}) // {type}";
        }

        // Invariant formatting keeps the decimal point, so that 115 seconds gives 115.0f, which is
        // valid C# in every locale.
        yield return Invariant($"  CreateTimeCounter({dead[TargetType.PlayedTime].GetPlayedTime():F1}f) // PlayedTime");
    }

    private static IEnumerable<string> DescribeOnlineBattle()
    {
        PvPDestructionRecap recap = PvPDestructionRecap.Current;
        DestructionTally figures = recap.Figures;
        yield return $"isDisconnected: {(int)recap.IsDisconnected} (tunnel={(int)PvPBattleSceneGodTunnel.IsDisconnected})";
        yield return $"OpponentQuit: {recap.OpponentQuit}";
        yield return $"HasSnapshot: {PvPDestructionRecap.HasSnapshot}";
        yield return "";
        yield return "--- Recap Snapshot ---";
        yield return Invariant($"  LevelTimeInSeconds: {figures.TimeInS:F2}");
        // Pairs types and categories by position, so both must keep the same order.
        foreach ((TargetType type, (_, long value)) in DestructionTally.Types.Zip(figures.Categories))
            yield return $"  {type}Val: {value}";

        yield return $"  PlayerACruiserType: {recap.PlayerACruiserType}";
        yield return $"  PlayerBCruiserType: {recap.PlayerBCruiserType}";
        yield return $"  EnemyCruiserType: {recap.EnemyCruiserType}";
        yield return $"  TotalDestroyed: [{string.Join(", ", figures.Categories.Select(category => category.Count))}]";
        yield return "";
        yield return "--- Suggested SimulatePvPWin/Loss values ---";
        // Relies on a category printing as a tuple, such as (15, 8500), so that the joined text
        // reads as a collection of tuples.
        yield return Invariant($"  SimulatePvP(new DestructionTally([{string.Join(", ", figures.Categories)}], TimeInS: {figures.TimeInS:F1}f));");
    }
}
