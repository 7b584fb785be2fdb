using Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;
using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval;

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
