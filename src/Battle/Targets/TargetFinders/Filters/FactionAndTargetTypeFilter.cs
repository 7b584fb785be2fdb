using Ironwake.Buildables;
using Ironwake.Gauntlet;

namespace Ironwake.Targets.TargetFinders.Filters;

/// <summary>Matches the targets of one side that are of certain types.</summary>
public sealed class FactionAndTargetTypeFilter : FactionTargetFilter
{
    private readonly IReadOnlyList<TargetType> _targetTypes;

    public FactionAndTargetTypeFilter(Faction factionToDetect, IReadOnlyList<TargetType> targetTypes) : base(factionToDetect) =>
        _targetTypes = GauntletTargeting.ExpandSurfaceCapabilities(targetTypes);

    public override TargetGroups RuledOut => base.RuledOut | TargetGroups.AllTypesBut(_targetTypes);

    public override bool IsMatch(ITarget target) => MatchesFaction(target) && HasType(target.TargetType);

    private bool HasType(TargetType type)
    {
        for (int i = 0; i < _targetTypes.Count; i++)
        {
            if (_targetTypes[i] == type)
                return true;
        }

        return false;
    }
}
