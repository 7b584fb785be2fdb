using System.Globalization;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>Writes prices between two rounds, to the last credit.</summary>
public static class GauntletPriceText
{
    public static string Of(GauntletShopOffer offer) => offer.IsHull ? Coins(offer.CoinPrice) : CompactDollar(offer.CreditPrice);

    public static string CompactDollar(int credits) => $"${credits}";

    public static string Coins(int coins) =>
        string.Format(CultureInfo.CurrentCulture, LocTableCache.CommonTable.GetString("UI/Gauntlet/CoinPriceFormat"), coins);
}
