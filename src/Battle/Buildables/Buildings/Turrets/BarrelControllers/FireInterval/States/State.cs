using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

/// <summary>A state with its partner.</summary>
public abstract class State(IDurationProvider durationProvider) : IState
{
    public abstract bool ShouldFire { get; }

    public virtual float WaitLeftInS => 0;

    protected IDurationProvider DurationProvider { get; } = durationProvider;

    /// <summary>The state that follows.</summary>
    protected IState OtherState { get; private set; } = null!;

    /// <summary>Lets two states follow each other.</summary>
    public static void Pair(State one, State other)
    {
        one.OtherState = other;
        other.OtherState = one;
    }

    public virtual void Enter() { }

    public virtual IState ProcessTimeInterval(float timeIntervalInS) => this;

    public abstract IState OnFired();

    protected IState MoveOn()
    {
        OtherState.Enter();
        return OtherState;
    }
}
