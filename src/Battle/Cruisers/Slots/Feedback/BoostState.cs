namespace Ironwake.Cruisers.Slots.Feedback;

/// <summary>How many boosters the player sees at work on a slot.</summary>
public enum BoostState
{
    Off = 0,
    Single = 1,
    Double = 2,
}
