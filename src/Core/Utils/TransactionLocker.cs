namespace Ironwake.Utils;

/// <summary>
/// Keeps a second purchase of an item from starting while one is running. Items of all kinds share the numbers.
/// </summary>
public static class TransactionLocker
{
    private static readonly HashSet<int> PurchasesInProgress = [];

    /// <summary>False when a purchase of the item is running.</summary>
    public static bool AcquireLock(int itemId) => PurchasesInProgress.Add(itemId);

    public static void ReleaseLock(int itemId) => PurchasesInProgress.Remove(itemId);

    /// <summary>Runs a purchase to its end, unless one with that number is running: then nothing happens.</summary>
    public static async Task ProcessTransaction(int itemId, Func<Task> purchaseAction)
    {
        if (!AcquireLock(itemId))
            return;

        try
        {
            await purchaseAction();
        }
        finally
        {
            ReleaseLock(itemId);
        }
    }
}
