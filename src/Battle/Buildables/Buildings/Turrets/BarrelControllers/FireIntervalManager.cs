using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Knows when a barrel may fire. A new barrel may at once.</summary>
public sealed class FireIntervalManager
{
    private readonly State _waitingState;
    private State _currentState;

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
public abstract class State(IDurationProvider durationProvider)
{
    private State _otherState = null!;

    public abstract bool ShouldFire { get; }

    /// <summary>How long the barrel still has to wait.</summary>
    public virtual float WaitLeftInS => 0;

    protected IDurationProvider DurationProvider { get; } = durationProvider;

    /// <summary>Lets two states follow each other.</summary>
    public static void Pair(State one, State other)
    {
        one._otherState = other;
        other._otherState = one;
    }

    /// <summary>Begins the state's time anew.</summary>
    public virtual void Enter() { }

    /// <summary>Lets time pass and returns the state that holds from now on.</summary>
    public virtual State ProcessTimeInterval(float timeIntervalInS) => this;

    /// <summary>Takes note of a shot and returns the state that holds from now on.</summary>
    public abstract State OnFired();

    protected State MoveOn()
    {
        _otherState.Enter();
        return _otherState;
    }
}

/// <summary>The barrel may fire one shot, whenever it is ready.</summary>
public sealed class FiringOnceState(IDurationProvider durationProvider) : State(durationProvider)
{
    public override bool ShouldFire => true;

    public override State OnFired()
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

    public override State ProcessTimeInterval(float timeIntervalInS)
    {
        if (!IsTimeRunning)
            return this;

        _elapsedTimeInS += timeIntervalInS;
        return _elapsedTimeInS >= DurationProvider.DurationInS ? MoveOn() : this;
    }

    public override State OnFired()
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
