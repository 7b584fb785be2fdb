using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Knows when a barrel may fire. A new barrel may at once.</summary>
public sealed class FireIntervalManager
{
    private readonly State _waitingState;
    private IState _currentState;

    private FireIntervalManager(State firingState, State waitingState)
    {
        State.Pair(firingState, waitingState);
        _waitingState = waitingState;
        _currentState = firingState;
    }

    public bool ShouldFire => _currentState.ShouldFire;

    public float WaitLeftInS => _currentState.WaitLeftInS;

    /// <summary>For a barrel that waits after every shot.</summary>
    public static FireIntervalManager ForShots(IDurationProvider interval) =>
        new(new FiringOnceState(interval), new WaitingState(interval));

    /// <summary>For a barrel whose beam lasts for a while and then rests.</summary>
    public static FireIntervalManager ForBeams(IDurationProvider beam, IDurationProvider rest) =>
        new(new FiringDurationState(beam), new WaitingState(rest));

    public void ProcessTimeInterval(float timeIntervalInS) =>
        _currentState = _currentState.ProcessTimeInterval(timeIntervalInS);

    public void OnFired() => _currentState = _currentState.OnFired();

    /// <summary>Begins a whole wait, whatever the barrel was doing.</summary>
    public void StartWaiting()
    {
        _waitingState.Enter();
        _currentState = _waitingState;
    }
}

/// <summary>One of the two states between which a barrel goes to and fro: it may fire, or it waits.</summary>
public interface IState
{
    bool ShouldFire { get; }

    /// <summary>How long the barrel still has to wait.</summary>
    float WaitLeftInS { get; }

    /// <summary>Begins the state's time anew.</summary>
    void Enter();

    /// <summary>Lets time pass and returns the state that holds from now on.</summary>
    IState ProcessTimeInterval(float timeIntervalInS);

    /// <summary>Takes note of a shot and returns the state that holds from now on.</summary>
    IState OnFired();
}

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

/// <summary>The barrel may keep up its beam for a while, which begins with the beam.</summary>
public sealed class FiringDurationState(IDurationProvider durationProvider) : DurationState(durationProvider)
{
    public override bool ShouldFire => true;

    protected override bool IsTimeRunning => HasFired;
}

/// <summary>The barrel reloads or cools down.</summary>
public sealed class WaitingState(IDurationProvider durationProvider) : DurationState(durationProvider)
{
    public override bool ShouldFire => false;

    public override float WaitLeftInS => TimeLeftInS;
}

/// <summary>A single interval that somebody else knows the length of.</summary>
public sealed class DurationProvider(Func<float> durationInS) : IDurationProvider
{
    public float DurationInS => durationInS();

    public void MoveToNextDuration() { }
}
