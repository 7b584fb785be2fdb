using Ironwake.Buildables.Variants;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Slots;

/// <summary>Lets the player build only where the tutorial wants it.</summary>
public sealed class SpecificSlotsFilter : IFilter<Slot>
{
    public Slot? PermittedSlot { get; set; }

    public bool IsMatch(Slot element) => element == PermittedSlot;

    public bool IsMatch(Slot element, VariantPrefab? variant) => IsMatch(element);
}
