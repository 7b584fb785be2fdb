using System.Data.Common;
using Dapper;
using Ironwake.Online;
using Ironwake.Online.Protocol;
using Ironwake.Services.Storage;

namespace Ironwake.Services.Economy;

/// <summary>Keeps books of balances and purchases. The game's own save is the master, so a player sets their balances.</summary>
internal sealed class EconomyService(Database database, ServicesOptions options)
{
    private readonly Dictionary<string, VirtualPurchase> _purchases = options.Purchases.ToDictionary(purchase => purchase.Id);
    private readonly string[] _currencies = [.. options.Purchases.SelectMany(purchase => purchase.Costs).Select(cost => cost.Id).Distinct().Order()];

    public List<VirtualPurchase> Purchases { get; } = [.. options.Purchases];

    public Task<List<Balance>> Balances(string player) => database.Read(async sql =>
    {
        Dictionary<string, long> amounts = await ReadBalances(sql, player);
        return _currencies.Select(currency => new Balance(currency, amounts.GetValueOrDefault(currency))).ToList();
    });

    public Task<List<OwnedItem>> Inventory(string player) => database.Read(async sql =>
        (await sql.QueryAsync<string>("SELECT item FROM inventory WHERE player_id = @player ORDER BY item", new { player }))
        .Select(item => new OwnedItem(item))
        .ToList());

    public Task SetBalance(string player, Balance balance)
    {
        if (!_currencies.Contains(balance.CurrencyId))
            throw new Refusal(ErrorCodes.NotFound, "There is no such currency.");
        Refusal.Unless(balance.Amount >= 0, "A balance is not below 0.");
        return database.Write(player, sql => WriteBalance(sql, player, balance.CurrencyId, balance.Amount));
    }

    /// <remarks>To <see cref="ErrorCodes.AlreadyOwned"/> the game answers by granting the item for nothing.</remarks>
    public Task<PurchaseResult> Buy(string player, Named id) => database.Write(player, async sql =>
    {
        VirtualPurchase purchase = _purchases.GetValueOrDefault(id.Name) ?? throw new Refusal(ErrorCodes.NotFound, "There is no such purchase.");
        foreach (ItemQuantity reward in purchase.Rewards)
        {
            if (await sql.ExecuteAsync("INSERT INTO inventory VALUES (@player, @item) ON CONFLICT DO NOTHING", new { player, item = reward.Id }) == 0)
                throw new Refusal(ErrorCodes.Unprocessable, "The item is already owned.", ErrorCodes.AlreadyOwned);
        }

        foreach (ItemQuantity cost in purchase.Costs)
        {
            long left = (await ReadBalances(sql, player)).GetValueOrDefault(cost.Id) - cost.Amount;
            if (left < 0)
                throw new Refusal(ErrorCodes.Unprocessable, "The balance doesn't cover the price.");
            await WriteBalance(sql, player, cost.Id, left);
        }

        return new PurchaseResult(purchase.Costs, purchase.Rewards);
    });

    private static async Task<Dictionary<string, long>> ReadBalances(DbConnection sql, string player) =>
        (await sql.QueryAsync<(string, long)>("SELECT currency, amount FROM balances WHERE player_id = @player", new { player })).ToDictionary();

    private static Task<int> WriteBalance(DbConnection sql, string player, string currency, long amount) => sql.ExecuteAsync(
        "INSERT INTO balances VALUES (@player, @currency, @amount) ON CONFLICT (player_id, currency) DO UPDATE SET amount = excluded.amount",
        new { player, currency, amount });
}
