using Ironwake.Buildables;
using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Targets.TargetFinders;

/// <summary>Tells what a projectile, a beam or a diving aircraft damages when it touches it.</summary>
public static class TargetHitRules
{
    public static bool CanDamage(ITargetFilter? filter, ITarget? target)
    {
        if (filter is null || target is null || target.IsDestroyed)
            return false;

        // An enemy shield stops every weapon, whatever that is made to hit.
        return target.IsShield && filter is FactionTargetFilter factionFilter
            ? factionFilter.MatchesFaction(target)
            : filter.IsMatch(target);
    }
}
