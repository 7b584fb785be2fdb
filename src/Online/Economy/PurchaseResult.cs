namespace Ironwake.Online;

/// <summary>What a purchase took and gave.</summary>
public sealed record PurchaseResult(IReadOnlyList<ItemQuantity> Costs, IReadOnlyList<ItemQuantity> Rewards);
