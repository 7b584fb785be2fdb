using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

/// <summary>The barrel may keep up its beam for a while, which begins with the beam.</summary>
public sealed class FiringDurationState(IDurationProvider durationProvider) : DurationState(durationProvider)
{
    public override bool ShouldFire => true;

    protected override bool IsTimeRunning => HasFired;
}
