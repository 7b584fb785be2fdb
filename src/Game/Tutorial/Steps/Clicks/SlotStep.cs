using Ironwake.Cruisers.Slots;
using Ironwake.Tutorial.Providers;

namespace Ironwake.Tutorial.Steps.Clicks;

/// <summary>Waits for the tap that places the chosen building.</summary>
public sealed class SlotStep(TutorialStepArgs args, SpecificSlotsFilter highlightableSlotPermitter, SlotProvider slotProvider)
    : ExplanationClickStep(args, slotProvider)
{
    protected override void OnCompleted()
    {
        highlightableSlotPermitter.PermittedSlot = null;
        base.OnCompleted();
    }
}
