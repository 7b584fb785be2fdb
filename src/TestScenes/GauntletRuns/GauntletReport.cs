using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.GauntletRuns;

/// <summary>Lets a sensible and an idle player run the Gauntlet, and judges whether it is a game.</summary>
internal static class GauntletReport
{
    private const int NumOfIdlers = 7;

    /// <summary>Somebody who gets past it could sail on for ever.</summary>
    private const int LastRound = 40;

    private const int RoundToPass = 10;
    private const int LastIdleRound = 2;

    private static readonly VoyageOutcome Missing = new(0, "", HasPaidFirstHand: false, "Its process has ended early.");

    /// <param name="numOfRuns">How many a sensible player begins, each from the first round to the one that it loses, or the last.</param>
    /// <returns>Whether all have passed.</returns>
    public static bool Print(int numOfRuns)
    {
        Voyage[] whole = [.. Enumerable.Range(1, numOfRuns).Select(seed => new Voyage(IsIdle: false, seed, 1, LastRound))];
        Voyage[] all =
        [
            .. whole,
            .. Enumerable.Range(1, NumOfIdlers).Select(seed => new Voyage(IsIdle: true, seed, 1, LastIdleRound)),
            .. ((int[])[20, 40, 41, 60]).Select(round => new Voyage(IsIdle: false, Seed: 1, round, round)),
        ];
        Dictionary<string, VoyageOutcome> outcomes = Workers.Share(all, voyage => voyage.Name, voyage => voyage.Sail()).ToDictionary();

        Console.WriteLine("For each round: won, lost or undecided (=), how long it took, and the credits left.");
        List<bool> verdicts = [.. all.Select(voyage => Judge(voyage, OutcomeOf(voyage)))];
        verdicts.Add(JudgeMost("can pay for its first hand", outcome => outcome.HasPaidFirstHand));
        verdicts.Add(JudgeMost($"gets past round {RoundToPass}", outcome => outcome.Round > RoundToPass));
        Console.WriteLine($"Runs by the round that they reached: {string.Join(", ", CountByRound())}");
        Console.WriteLine($"{verdicts.Count(passed => passed)} passed, {verdicts.Count(passed => !passed)} failed");
        return !verdicts.Contains(false);

        VoyageOutcome OutcomeOf(Voyage voyage) => outcomes.GetValueOrDefault(voyage.Name, Missing);

        IEnumerable<string> CountByRound() =>
            whole.CountBy(voyage => OutcomeOf(voyage).Round).OrderBy(count => count.Key).Select(count => $"{count.Key} ({count.Value})");

        bool JudgeMost(string what, Func<VoyageOutcome, bool> holds)
        {
            int count = whole.Select(OutcomeOf).Count(holds);
            return Tell($"The sensible player {what} in {count} of {numOfRuns} runs.", 2 * count > numOfRuns ? null : "that is too few");
        }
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
