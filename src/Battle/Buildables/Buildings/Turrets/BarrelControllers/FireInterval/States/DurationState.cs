using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

/// <summary>A state that ends by itself after a while.</summary>
public abstract class DurationState(IDurationProvider durationProvider) : State(durationProvider)
{
    private float _elapsedTimeInS;

    protected bool HasFired { get; private set; }

    protected virtual bool IsTimeRunning => true;

    protected float TimeLeftInS => DurationProvider.DurationInS - _elapsedTimeInS;

    public override void Enter()
    {
        _elapsedTimeInS = 0;
        HasFired = false;
    }

    public override IState ProcessTimeInterval(float timeIntervalInS)
    {
        if (!IsTimeRunning)
            return this;

        _elapsedTimeInS += timeIntervalInS;
        return _elapsedTimeInS >= DurationProvider.DurationInS ? MoveOn() : this;
    }

    public override IState OnFired()
    {
        DurationProvider.MoveToNextDuration();
        HasFired = true;
        return this;
    }
}
