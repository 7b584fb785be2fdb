namespace Ironwake.Online;

/// <summary>An item that the server has sold to the player.</summary>
public sealed record OwnedItem(string ItemId);
