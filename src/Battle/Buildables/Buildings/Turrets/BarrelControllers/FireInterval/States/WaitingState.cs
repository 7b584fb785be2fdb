using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

/// <summary>The barrel reloads or cools down.</summary>
public sealed class WaitingState(IDurationProvider durationProvider) : DurationState(durationProvider)
{
    public override bool ShouldFire => false;

    public override float WaitLeftInS => TimeLeftInS;
}
