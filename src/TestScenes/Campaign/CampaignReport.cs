using Ironwake.Data.Settings;
using Ironwake.Desktop;
using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Campaign;

/// <summary>Fights every level and side quest with every captain at every difficulty, and judges whether each is a battle.</summary>
internal static class CampaignReport
{
    private static readonly Difficulty[] Difficulties = [Difficulty.Normal, Difficulty.Hard, Difficulty.Harder];
    private static readonly Plan[] AllPlans = [Plans.Idler, Plans.Novice, .. Plans.Fighters];
    private static readonly Outcome Missing = new(Ending.Undecided, 0, HasEnemyActed: false, "Its process has ended early.");

    /// <param name="filter">The start of the missions' names, such as Level3 or Quest08.</param>
    /// <returns>Whether all have passed.</returns>
    public static bool Print(string filter)
    {
        List<Mission> missions = Choose(filter);
        Dictionary<string, Outcome> outcomes = Workers
            .Share([.. missions.SelectMany(GetEngagements)], engagement => engagement.Name, engagement => engagement.Fight())
            .ToDictionary();

        Console.WriteLine($"W or L: the player has won or lost, and when; = if nobody had after {Engagement.LimitInS / 60} minutes.");
        Console.WriteLine($"At {string.Join(" | ", Difficulties)}: {string.Join(", ", AllPlans.Select(plan => plan.Name))}");
        int failed = missions.Count(mission => !Judge(mission, engagement => outcomes.GetValueOrDefault(engagement.Name, Missing)));
        Console.WriteLine($"{missions.Count - failed} passed, {failed} failed");
        return failed == 0;
    }

    private static List<Mission> Choose(string filter)
    {
        using GameHost host = new();
        GameRunner.Prepare(host);
        List<Mission> missions = [.. Mission.All.Where(mission => mission.Name.StartsWith(filter, StringComparison.OrdinalIgnoreCase))];
        return missions.Count > 0 ? missions : throw new FormatException($"No level or side quest is called \"{filter}\".");
    }

    private static IEnumerable<Engagement> GetEngagements(Mission mission) =>
        from difficulty in Difficulties from plan in AllPlans select new Engagement(mission, difficulty, plan);

    private static bool Judge(Mission mission, Func<Engagement, Outcome> getOutcome)
    {
        List<(Engagement Engagement, Outcome Outcome)> tries = [.. GetEngagements(mission).Select(one => (one, getOutcome(one)))];
        IEnumerable<string> columns = tries.Select(one => one.Outcome).Chunk(AllPlans.Length).Select(column => string.Join(' ', column));
        string? fault = tries.Select(one => FindFault(one.Engagement, one.Outcome)).FirstOrDefault(found => found is not null);
        if (!tries.Exists(one => one is { Engagement.Difficulty: Difficulty.Normal, Outcome.Ending: Ending.Won }))
            fault ??= "nobody wins on Normal";

        string line = $"{mission.Name} {mission.Enemy.PrefabName,-19} {string.Join(" | ", columns)}";
        Console.WriteLine(fault is null ? line : $"{line}  FAILED: {fault}");
        return fault is null;
    }

    private static string? FindFault(Engagement engagement, Outcome outcome)
    {
        if (outcome.Error is not null)
            return $"{engagement.Name}: {outcome.Error}";

        if (!outcome.HasEnemyActed)
            return "the enemy does nothing";

        if (outcome.IdleWeapon is not null)
            return $"{engagement.Name}: {outcome.IdleWeapon} hurts nobody for a minute, though it could";

        return engagement.Plan == Plans.Idler && outcome.Ending != Ending.Lost ? $"an idle player survives on {engagement.Difficulty}" : null;
    }
}
