namespace Ironwake.Online;

/// <summary>What a query can filter and sort by: two facts of every lobby, and the index slots of its entries.</summary>
public enum LobbyField
{
    AvailableSlots,
    Created,
    String1,
    String2,
    String3,
    Number1,
    Number2,
}
