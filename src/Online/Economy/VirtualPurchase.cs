namespace Ironwake.Online;

/// <summary>Something that is bought with the game's own currencies.</summary>
public sealed record VirtualPurchase(string Id, IReadOnlyList<ItemQuantity> Costs, IReadOnlyList<ItemQuantity> Rewards);
