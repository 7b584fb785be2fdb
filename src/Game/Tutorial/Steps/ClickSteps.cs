using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI;
using Ironwake.UI.BattleScene.Buttons;

namespace Ironwake.Tutorial.Steps;

/// <summary>Waits for a click on one thing, if that is there.</summary>
public class ExplanationClickStep(TutorialStepArgs args, IItemProvider<IClickableEmitter> clickableProvider) : TutorialStep(args)
{
    private IClickableEmitter? _clickable;

    public ExplanationClickStep(TutorialStepArgs args, IClickableEmitter clickable)
        : this(args, new StaticProvider<IClickableEmitter>(clickable))
    {
    }

    protected override void OnStarted()
    {
        _clickable = clickableProvider.FindItem();
        if (_clickable is null)
            OnCompleted();
        else
            _clickable.Clicked += OnClicked;
    }

    private void OnClicked(object? sender, EventArgs e)
    {
        _clickable!.Clicked -= OnClicked;
        OnCompleted();
    }
}

/// <summary>Shows one of the panel's buttons until the player has read enough.</summary>
public sealed class ExplanationDismissableStep(TutorialStepArgs args, ExplanationDismissButton dismissButton)
    : ExplanationClickStep(args, (IClickableEmitter)dismissButton)
{
    protected override void OnStarted()
    {
        base.OnStarted();
        dismissButton.Enabled = true;
    }

    protected override void OnCompleted()
    {
        dismissButton.Enabled = false;
        base.OnCompleted();
    }
}

/// <summary>Lets the player open one category of the build menu, and then none.</summary>
public sealed class CategoryButtonStep(TutorialStepArgs args, IBuildingCategoryButton categoryButton, BuildingCategoryFilter permitter)
    : ExplanationClickStep(args, categoryButton)
{
    private readonly BuildingCategory _category = categoryButton.Category;

    protected override void OnStarted()
    {
        base.OnStarted();
        permitter.AllowSingleCategory(_category);
    }

    protected override void OnCompleted()
    {
        permitter.AllowNoCategories();
        base.OnCompleted();
    }
}

/// <summary>Lets the player choose one building, for one slot. The slot stays permitted for the <see cref="SlotStep"/>.</summary>
public sealed class BuildingButtonStep(
    TutorialStepArgs args,
    BuildableButtonController buildableButton,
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
