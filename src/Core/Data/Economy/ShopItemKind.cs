using System.Globalization;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Online;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data.Economy;

/// <summary>One of the four kinds of things that the shop sells. An item is known by its place in the catalogue.</summary>
public abstract class ShopItemKind(string name, string rewardPrefix, int category, ShopCurrency currency)
{
    public static ShopItemKind Captain { get; } = new Of<CaptainData>(
        "Captain", "CAPTAINEXO", 0, ShopCurrency.Coins, () => StaticData.Captains,
        item => item.Index, item => item.Cost, (item, price) => item.Cost = price,
        game => game.PurchasedExos, game => game.OutstandingCaptainTransactions);

    public static ShopItemKind Heckle { get; } = new Of<HeckleData>(
        "Heckle", "HECKLE", 1, ShopCurrency.Coins, () => StaticData.Heckles,
        item => item.Index, item => item.Cost, (item, price) => item.Cost = price,
        game => game.PurchasedHeckles, game => game.OutstandingHeckleTransactions);

    public static ShopItemKind Bodykit { get; } = new Of<BodykitData>(
        "Bodykit", "BODYKIT", 2, ShopCurrency.Coins, () => StaticData.Bodykits,
        item => item.Index, item => item.Cost, (item, price) => item.Cost = price,
        game => game.PurchasedBodykits, game => game.OutstandingBodykitTransactions);

    public static ShopItemKind Variant { get; } = new Of<VariantData>(
        "Variant", "VARIANT", 3, ShopCurrency.Credits, () => StaticData.Variants,
        item => item.Index, item => item.VariantCredits, (item, price) => item.VariantCredits = price,
        game => game.PurchasedVariants, game => game.OutstandingVariantTransactions);

    /// <summary>In the order in which their purchases are replayed.</summary>
    public static IReadOnlyList<ShopItemKind> All { get; } = [Bodykit, Captain, Heckle, Variant];

    /// <summary>For the log.</summary>
    public string Name => name;

    /// <summary>Its place among the categories of the remote documents.</summary>
    public int Category => category;

    public ShopCurrency Currency => currency;

    public abstract int Count { get; }

    /// <summary>What a server is to sell: every item of the catalogue at its price.</summary>
    public static List<VirtualPurchase> CreatePurchaseDefinitions() =>
    [
        .. from kind in All
           from index in Enumerable.Range(0, kind.Count)
           let reward = kind.GetRewardId(index)
           select new VirtualPurchase($"BUY_{reward}", [new(kind.Currency.Id, kind.GetPrice(index))], [new(reward, 1)]),
    ];

    /// <summary>The item's name in the server's books.</summary>
    public string GetRewardId(int index) => $"{rewardPrefix}{index:D3}";

    /// <summary>The item with that name, if it is of this kind.</summary>
    public int? FindIndex(string rewardId) => rewardId.StartsWith(rewardPrefix, StringComparison.Ordinal)
        ? int.Parse(rewardId.AsSpan(rewardPrefix.Length), CultureInfo.InvariantCulture)
        : null;

    public abstract int GetPrice(int index);

    public abstract List<int> GetOwned(GameModel game);

    /// <summary>The items that were paid for here, and that the server has yet to book.</summary>
    public abstract List<int> GetOutstanding(GameModel game);

    internal abstract void SetPrice(int index, int price);

    internal abstract void AddOutstanding(GameModel game, int index);

    internal abstract void RemoveOutstanding(GameModel game, int index);

    private sealed class Of<TItem>(
        string name, string rewardPrefix, int category, ShopCurrency currency, Func<IReadOnlyList<TItem>> getCatalogue,
        Func<TItem, int> getIndex, Func<TItem, int> getPrice, Action<TItem, int> setPrice,
        Func<GameModel, List<int>> getOwned, Func<GameModel, List<TItem>> getOutstanding)
        : ShopItemKind(name, rewardPrefix, category, currency)
    {
        public override int Count => getCatalogue().Count;

        public override int GetPrice(int index) => getPrice(getCatalogue()[index]);

        public override List<int> GetOwned(GameModel game) => getOwned(game);

        public override List<int> GetOutstanding(GameModel game) => [.. getOutstanding(game).Select(getIndex)];

        internal override void SetPrice(int index, int price) => setPrice(getCatalogue()[index], price);

        internal override void AddOutstanding(GameModel game, int index) => getOutstanding(game).Add(getCatalogue()[index]);

        internal override void RemoveOutstanding(GameModel game, int index) => getOutstanding(game).RemoveAll(item => getIndex(item) == index);
    }
}

/// <summary>Coins or credits, and where the saved game keeps them.</summary>
public sealed class ShopCurrency
{
    private ShopCurrency(string id) => Id = id;

    public static ShopCurrency Coins { get; } = new("COIN");

    public static ShopCurrency Credits { get; } = new("CREDIT");

    /// <summary>Its name in the server's books.</summary>
    public string Id { get; }

    /// <summary>What a player who has too little of it is told.</summary>
    public string InsufficientFundsText => LocTableCache.ScreensSceneTable.GetString(this == Coins ? "InsufficientCoins" : "InsufficientCredits");

    public long GetBalance(GameModel game) => this == Coins ? game.Coins : game.Credits;

    /// <param name="isUnbooked">Whether the server has yet to hear of it.</param>
    internal void Take(GameModel game, int amount, bool isUnbooked)
    {
        int unbooked = isUnbooked ? amount : 0;
        if (this == Coins)
            (game.Coins, game.CoinsChange) = (game.Coins - amount, game.CoinsChange - unbooked);
        else
            (game.Credits, game.CreditsChange) = (game.Credits - amount, game.CreditsChange - unbooked);
    }
}
