using Ironwake.Targets.TargetFinders.Filters;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Launches missiles that pass by everything but their own target.</summary>
public sealed class SamSiteBarrelController(BarrelSettings settings) : MissileBarrelController(settings)
{
    protected override ITargetFilter FindTargetFilter(ITarget target) => new ExactMatchTargetFilter { Target = target };
}
