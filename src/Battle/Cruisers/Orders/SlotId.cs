using Ironwake.Buildables;

namespace Ironwake.Cruisers.Orders;

/// <summary>Names a slot on every device.</summary>
/// <param name="Number">Counted from the bow, from 0.</param>
public readonly record struct SlotId(Faction Side, int Number);
