namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>For work that happens out of sight.</summary>
public sealed class DummyDroneFeedback : IDroneFeedback
{
    public IDroneConsumer? DroneConsumer => null;

    public void DisposeManagedState() { }
}
