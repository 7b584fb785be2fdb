using System.Text.Json;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.GauntletRuns;

/// <summary>Lets a sensible and an idle player run the Gauntlet, and judges whether it is a game.</summary>
internal static class GauntletReport
{
    /// <summary>With this option the program is one of the workers of a report.</summary>
    public const string ShareOption = "--gauntlet-share";

    private const char Separator = '\t';
    private const int NumOfSeeds = 7;
    private const int LastRound = 6;
    private const int RoundToPass = 3;
    private const int LastIdleRound = 2;

    private static readonly VoyageOutcome Missing = new(0, "", HasPaidFirstHand: false, "Its process has ended early.");

    private static readonly Voyage[] Sensible = [.. Enumerable.Range(1, NumOfSeeds).Select(seed => new Voyage(IsIdle: false, seed, 1, LastRound))];

    private static readonly Voyage[] All =
    [
        .. Sensible,
        .. Sensible.Select(voyage => voyage with { IsIdle = true }),
        .. ((int[])[20, 40, 41, 60]).Select(round => new Voyage(IsIdle: false, Seed: 1, round, round)),
    ];

    /// <returns>Whether all have passed.</returns>
    public static bool Print()
    {
        Dictionary<string, VoyageOutcome> outcomes = Workers.Run(Environment.ProcessorCount, ShareOption)
            .Select(line => line.Split(Separator))
            .ToDictionary(line => line[0], line => JsonSerializer.Deserialize<VoyageOutcome>(line[1])!);

        Console.WriteLine("For each round: won, lost or undecided (=), how long it took, and the credits left.");
        List<bool> verdicts = [.. All.Select(voyage => Judge(voyage, OutcomeOf(voyage)))];
        verdicts.Add(JudgeMost("can pay for its first hand", outcome => outcome.HasPaidFirstHand));
        verdicts.Add(JudgeMost($"gets past round {RoundToPass}", outcome => outcome.Round > RoundToPass));
        Console.WriteLine($"{verdicts.Count(passed => passed)} passed, {verdicts.Count(passed => !passed)} failed");
        return !verdicts.Contains(false);

        VoyageOutcome OutcomeOf(Voyage voyage) => outcomes.GetValueOrDefault(voyage.Name, Missing);

        bool JudgeMost(string what, Func<VoyageOutcome, bool> holds)
        {
            int count = Sensible.Select(OutcomeOf).Count(holds);
            return Tell($"The sensible player {what} on {count} of {NumOfSeeds} seeds.", 2 * count > NumOfSeeds ? null : "that is too few");
        }
    }

    /// <summary>One worker's part: prints the name and the outcome of each of its runs.</summary>
    public static bool SailShare(int worker, int workers)
    {
        foreach (Voyage voyage in All.Where((_, i) => i % workers == worker))
            Console.WriteLine(voyage.Name + Separator + JsonSerializer.Serialize(voyage.Sail()));
        return true;
    }

    private static bool Judge(Voyage voyage, VoyageOutcome outcome) => Tell(
        $"{voyage.Name,-23} reached round {outcome.Round,2}: {outcome.Log}",
        outcome.Error ?? (voyage.IsIdle && (outcome.Round > LastIdleRound || !outcome.Log.Contains('L')) ? "an idle player survives" : null));

    private static bool Tell(string line, string? fault)
    {
        Console.WriteLine(fault is null ? line : $"{line}  FAILED: {fault}");
        return fault is null;
    }
}
