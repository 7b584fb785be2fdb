using Ironwake.Utils;

namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>The drones that the player sees at one piece of work, until it is disposed.</summary>
public interface IDroneFeedback : IManagedDisposable
{
    IDroneConsumer? DroneConsumer { get; }
}
