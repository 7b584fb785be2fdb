using Ironwake.Buildables;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Matches the targets of one side.</summary>
public class FactionTargetFilter(Faction factionToDetect) : TargetFilter
{
    public override TargetGroups RuledOut => TargetGroups.AllSidesBut(factionToDetect);

    public override bool IsMatch(ITarget target) => MatchesFaction(target);

    /// <summary>Whether the side is right, whatever else a narrower filter asks for.</summary>
    public bool MatchesFaction(ITarget target) => target.Faction == factionToDetect;
}
