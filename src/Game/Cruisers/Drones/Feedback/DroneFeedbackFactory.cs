namespace Ironwake.Cruisers.Drones.Feedback;

/// <summary>Lets drones fly over what is built or repaired.</summary>
public class DroneFeedbackFactory;
