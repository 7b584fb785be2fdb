namespace Ironwake.Cruisers.Slots;

/// <summary>Finds a cruiser's slots.</summary>
public class SlotAccessor;
