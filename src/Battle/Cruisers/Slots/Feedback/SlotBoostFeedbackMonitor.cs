namespace Ironwake.Cruisers.Slots.Feedback;

/// <summary>Keeps a slot's feedback in step with its building and its boosters.</summary>
public sealed class SlotBoostFeedbackMonitor
{
    private readonly Slot _parentSlot;
    private readonly IBoostFeedback _boostFeedback;

    public SlotBoostFeedbackMonitor(Slot parentSlot, IBoostFeedback boostFeedback)
    {
        _parentSlot = parentSlot;
        _boostFeedback = boostFeedback;
        _parentSlot.Building.ValueChanged += (_, _) => UpdateFeedback();
        _parentSlot.BoostProviders.CollectionChanged += (_, _) => UpdateFeedback();
    }

    private void UpdateFeedback() =>
        _boostFeedback.State = BoostStateFinder.FindState(_parentSlot.BoostProviders.Count, _parentSlot.Building.Value);
}
