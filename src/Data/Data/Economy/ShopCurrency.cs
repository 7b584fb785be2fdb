using Ironwake.Data.Models;
using Ironwake.Utils.Localisation;

namespace Ironwake.Data.Economy;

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
