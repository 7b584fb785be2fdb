namespace Ironwake.Online;

/// <summary>The server's books of balances and purchases. Every failure is an <see cref="EconomyException"/>.</summary>
public interface IEconomy
{
    /// <summary>What can be bought, as of the last <see cref="Sync"/>.</summary>
    IReadOnlyList<VirtualPurchase> Purchases { get; }

    Task Sync();

    Task<List<Balance>> Balances();

    Task<List<OwnedItem>> Inventory();

    Task SetBalance(string currency, long value);

    Task<PurchaseResult> Buy(string purchaseId);
}
