namespace Ironwake.Cruisers.Slots.Feedback;

/// <summary>Shows how a slot is boosted.</summary>
public interface IBoostFeedback
{
    BoostState State { get; set; }
}
