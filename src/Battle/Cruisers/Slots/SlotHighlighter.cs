using Ironwake.Buildables.Buildings;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Slots;

/// <summary>Shows where the chosen building can go.</summary>
public sealed class SlotHighlighter
{
    private readonly SlotAccessor _slotAccessor;
    private readonly IFilter<Slot> _highlightableFilter;
    private SlotSpecification? _highlightedSlotSpec;

    public SlotHighlighter(SlotAccessor slotAccessor, IFilter<Slot> highlightableFilter)
    {
        _slotAccessor = slotAccessor;
        _highlightableFilter = highlightableFilter;
        foreach (Slot slot in slotAccessor.GetEverySlot())
            slot.Building.ValueChanged += (_, _) => OnBuildingChanged(slot);
    }

    /// <summary>A single slot that is shown by itself.</summary>
    public Slot? HighlightedSlot
    {
        get;
        set
        {
            field?.IsVisible = false;
            field = value;
            field?.IsVisible = true;
        }
    }

    public bool IsHighlighting(SlotType slotType) => _highlightedSlotSpec?.SlotType == slotType;

    /// <summary>Shows the slots that a building can take now. Returns false when there is none.</summary>
    public bool HighlightAvailableSlots(SlotSpecification slotSpecification)
    {
        UnhighlightSlots();
        _highlightedSlotSpec = slotSpecification;

        bool isAnyAvailable = false;
        foreach (Slot slot in _slotAccessor.GetSlots(slotSpecification))
        {
            if (!_highlightableFilter.IsMatch(slot))
                continue;

            slot.StopBuildingPlacementFeedback();
            slot.IsVisible = true;
            isAnyAvailable = true;
        }

        return isAnyAvailable;
    }

    /// <summary>Looks again which slots the chosen building can take.</summary>
    public void HighlightAvailableSlotsCurrent()
    {
        if (_highlightedSlotSpec is { } slotSpecification)
            HighlightAvailableSlots(slotSpecification);
    }

    /// <summary>Shows all slots of the kind that a building needs, also those that are taken.</summary>
    public void HighlightSlots(SlotSpecification slotSpecification)
    {
        UnhighlightSlots();
        _highlightedSlotSpec = slotSpecification;
        SetVisibility(slotSpecification, isVisible: true);
    }

    public void HighlightBuildingSlot(IBuilding building) => HighlightedSlot = _slotAccessor.GetSlot(building);

    public void UnhighlightSlots()
    {
        if (_highlightedSlotSpec is { } slotSpecification)
            SetVisibility(slotSpecification, isVisible: false);

        _highlightedSlotSpec = null;
        HighlightedSlot = null;
    }

    private void SetVisibility(SlotSpecification slotSpecification, bool isVisible)
    {
        foreach (Slot slot in _slotAccessor.GetSlots(slotSpecification))
        {
            // Its end would hide the slot again.
            slot.StopBuildingPlacementFeedback();
            slot.IsVisible = isVisible;
        }
    }

    // A lost building is in the way until its wreck has gone.
    private void OnBuildingChanged(Slot slot)
    {
        if (slot.IsFree && IsHighlighting(slot.Type))
            HighlightAvailableSlotsCurrent();
    }
}

/// <summary>Lets the player build wherever there is room.</summary>
public sealed class FreeSlotFilter : IFilter<Slot>
{
    public bool IsMatch(Slot element) => element.IsFree;
}

/// <summary>Lets the player build only where the tutorial wants it.</summary>
public sealed class SpecificSlotsFilter : IFilter<Slot>
{
    public Slot? PermittedSlot { get; set; }

    public bool IsMatch(Slot element) => element == PermittedSlot;
}
