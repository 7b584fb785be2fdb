using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Launches missiles that pass by everything but their own target.</summary>
public sealed class SamSiteBarrelController(BarrelSettings settings) : MissileBarrelController(settings)
{
    /// <summary>A missile may outlast its target, whose object may then fly for the missile's own side.</summary>
    protected override ITargetFilter FindTargetFilter(ITarget target) =>
        new CompositeTargetFilter(new ExactMatchTargetFilter { Target = target }, new FactionTargetFilter(target.Faction));
}
