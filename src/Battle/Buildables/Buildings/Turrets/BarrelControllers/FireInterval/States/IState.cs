namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval.States;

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
