namespace Ironwake.Online;

/// <summary>So much of a currency or an item.</summary>
public sealed record ItemQuantity(string Id, int Amount);
