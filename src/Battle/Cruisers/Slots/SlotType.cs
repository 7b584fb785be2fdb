namespace Ironwake.Cruisers.Slots;

/// <summary>The kinds of building place on a hull.</summary>
public enum SlotType
{
    Utility = 1,
    Mast = 2,
    Bow = 3,
    Platform = 4,
    Deck = 5,
}
