/*
 * Prints the balance tables as text, or finds one pairing to watch. Print and FindScene both go
 * through Choose, which builds the tables in a prepared host and keeps the pairings that the
 * filter names. Print then shares the fights out through Workers, and Fight turns each into a
 * short cell text. Cells are joined to their pairings by NameOf, so a name must stand for one
 * pairing only.
 */
using Ironwake.Desktop;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Balancing.Tables;

/// <summary>Fights pairings without a window, each alone at sea, and prints their tables.</summary>
internal static class BalanceReport
{
    /// <summary>What the scene of a pairing is called: this, the table, the row and the column.</summary>
    public const string ScenePrefix = "Pairing/";

    /// <summary>
    /// Stands both for a fight that threw and for one with no cell, so no measure may return this
    /// text itself.
    /// </summary>
    private const string Failure = "ERROR";

    private const int LeastPairingsPerWorker = 10;

    private static readonly string Key =
        $"""
        Headings carry the cost of one, in drone-seconds. The row fights on the left.
        Result: the row's kills/their cost : the column's kills/their cost, then W or L and the seconds
        until the row had won or lost, or = if nobody had. Units lost on the slipway add only the work spent on them.
        * marks what a defence is there to answer; ! if it doesn't break even at {BreakEven.LeastRatio} to {BreakEven.MostRatio}.
        Watch one with Pairing/TABLE/ROW/COLUMN.
        """;

    public static TestScene FindScene(string name)
    {
        // Choose throws rather than return nothing, so both first elements exist. If the rest of
        // the name fits several pairings, the first in table order is shown.
        BalanceTable table = Choose(name[ScenePrefix.Length..])[0];
        return new TestScene<SceneComponent>(ScenePrefix + table.NameOf(table.Pairings[0]), table.Pairings[0].Build);
    }

    /// <param name="filter">The start of TABLE/ROW/COLUMN, or the name of a buildable for all its pairings.</param>
    /// <returns>Whether no fight has ended in an error.</returns>
    public static bool Print(string filter)
    {
        List<BalanceTable> tables = Choose(filter);
        (BalanceTable Table, Pairing Pairing)[] fights = [.. from table in tables from pairing in table.Pairings select (table, pairing)];
        Dictionary<string, string> cells = Workers
            .Share(fights, fight => fight.Table.NameOf(fight.Pairing), fight => Fight(fight.Table, fight.Pairing), LeastPairingsPerWorker)
            .ToDictionary();

        Console.WriteLine(Key);
        foreach (BalanceTable table in tables)
        {
            Console.WriteLine($"\n{table.Name}: {table.Legend}. At most {table.LimitInS} s.");
            PrintGrid(table.Pairings.ToDictionary(
                pairing => (pairing.Row, pairing.Column), pairing => cells.GetValueOrDefault(table.NameOf(pairing), Failure)));
        }

        // A fight that left no cell at all also counts as failed, hence the comparison of counts.
        return cells.Count == fights.Length && !cells.ContainsValue(Failure);
    }

    private static List<BalanceTable> Choose(string filter)
    {
        using GameHost host = new();
        // Headings and costs are read from the templates while the tables are created, so the
        // content must be ready before that.
        GameRunner.Prepare(host);
        List<BalanceTable> tables =
        [
            .. BalanceTables.Create()
                .Select(table => table with { Pairings = [.. table.Pairings.Where(pairing => IsChosen(table, pairing))] })
                .Where(table => table.Pairings.Count > 0),
        ];
        return tables.Count > 0 ? tables : throw new FormatException($"No pairing is called \"{filter}\".");

        // A filter of "sea" takes SeaWave, SeaStream and SeaAir, since case is ignored there; a
        // buildable's bare name must match exactly.
        bool IsChosen(BalanceTable table, Pairing pairing) =>
            table.NameOf(pairing).StartsWith(filter, StringComparison.OrdinalIgnoreCase)
            || pairing.Row.Name == filter || pairing.Column.Name == filter;
    }

    /// <summary>
    /// An InvalidOperationException, which Bout throws for a logged error, costs one cell and not
    /// the report.
    /// </summary>
    private static string Fight(BalanceTable table, Pairing pairing)
    {
        try
        {
            return pairing.Measure(table.LimitInS);
        }
        catch (InvalidOperationException exception)
        {
            Console.Error.WriteLine($"{table.NameOf(pairing)}: {exception.Message}");
            return Failure;
        }
    }

    private static void PrintGrid(Dictionary<(Heading Row, Heading Column), string> cells)
    {
        // Two that were never paired, as in half of an EachPair table, get a blank cell; trimming
        // spaces and bars then drops those at a line's end.
        List<Heading> columns = [.. cells.Keys.Select(key => key.Column).Distinct()];
        List<string[]> lines =
        [
            ["", .. columns.Select(column => column.ToString())],
            .. cells.Keys.Select(key => key.Row).Distinct()
                .Select(row => (string[])[row.ToString(), .. columns.Select(column => cells.GetValueOrDefault((row, column), ""))]),
        ];
        int[] widths = [.. lines[0].Select((_, i) => lines.Max(line => line[i].Length))];
        foreach (string[] line in lines)
            Console.WriteLine(string.Join(" | ", line.Select((cell, i) => cell.PadRight(widths[i]))).TrimEnd(' ', '|'));
    }
}
