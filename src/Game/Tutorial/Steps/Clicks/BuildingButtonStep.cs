using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Tutorial.Providers;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Buttons.Filters;

namespace Ironwake.Tutorial.Steps.Clicks;

/// <summary>Lets the player choose one building, for one slot. The slot stays permitted for the <see cref="SlotStep"/>.</summary>
public sealed class BuildingButtonStep(
    TutorialStepArgs args,
    IBuildableButton buildableButton,
    BuildingNameFilter buildingPermitter,
    IPrefabKey buildingToAllow,
    IItemProvider<Slot> slotProvider,
    SpecificSlotsFilter highlightableSlotPermitter) : ExplanationClickStep(args, buildableButton)
{
    protected override void OnStarted()
    {
        base.OnStarted();
        buildingPermitter.PermittedBuilding = buildingToAllow;
        highlightableSlotPermitter.PermittedSlot = slotProvider.FindItem();
    }

    protected override void OnCompleted()
    {
        buildingPermitter.PermittedBuilding = null;
        base.OnCompleted();
    }
}
