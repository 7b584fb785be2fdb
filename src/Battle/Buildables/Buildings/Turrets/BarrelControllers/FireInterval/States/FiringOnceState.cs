using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

/// <summary>The barrel may fire one shot, whenever it is ready.</summary>
public sealed class FiringOnceState(IDurationProvider durationProvider) : State(durationProvider)
{
    public override bool ShouldFire => true;

    public override IState OnFired()
    {
        DurationProvider.MoveToNextDuration();
        return MoveOn();
    }
}
