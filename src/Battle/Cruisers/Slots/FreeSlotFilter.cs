using Ironwake.Buildables.Variants;
using Ironwake.Utils;

namespace Ironwake.Cruisers.Slots;

/// <summary>Lets the player build wherever there is room.</summary>
public sealed class FreeSlotFilter : IFilter<Slot>
{
    public bool IsMatch(Slot element) => element.IsFree;

    public bool IsMatch(Slot element, VariantPrefab? variant) => IsMatch(element);
}
