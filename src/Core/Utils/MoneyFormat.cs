using System.Globalization;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;

namespace Ironwake.Utils;

/// <summary>Writes a destruction score as the money that it has cost the enemy, in words: "$2.5 Billion".</summary>
public static class MoneyFormat
{
    private const long DOLLARS_PER_POINT = 1000;
    private const long FIRST_WITH_FOUR_DIGITS = 1000;

    // Each word is a step grander than its number.
    private static readonly (long Unit, string Key)[] Words =
        [(1_000_000_000_000, "Quadrillion"), (1_000_000_000, "Trillion"), (1_000_000, "Billion"), (1000, "Million")];

    /// <summary>Keeps the first three digits.</summary>
    public static string FormatNumber(long score)
    {
        long value = score * DOLLARS_PER_POINT;
        long step = 1;
        while (value / step >= FIRST_WITH_FOUR_DIGITS)
            step *= 10;
        value = value / step * step;

        CultureInfo culture = GameHost.Current.Texts.SelectedLocale?.Culture ?? CultureInfo.InvariantCulture;
        foreach ((long unit, string key) in Words)
        {
            if (value >= unit)
                return string.Create(culture, $"${(double)value / unit:0.##} {LocTableCache.CommonTable.GetString(key)}");
        }

        return string.Create(culture, $"${value:#,0}");
    }
}

/// <summary>Writes amounts of money briefly, such as "$1.5K", in the player's language.</summary>
public static class CompactDollarFormat
{
    private static readonly Unit[] Units =
    [
        new(1e3, "CurrencyAbbrevThousand", "K"),
        new(1e6, "CurrencyAbbrevMillion", "M"),
        new(1e9, "CurrencyAbbrevBillion", "B"),
        new(1e12, "CurrencyAbbrevTrillion", "T"),
    ];

    public static string Format(long amount) => Format(amount, "$");

    /// <summary>The same without a dollar sign.</summary>
    public static string FormatNumber(long amount) => Format(amount, "");

    /// <summary>A gain such as "+$1.5K"; nothing for an amount below 1.</summary>
    public static string FormatSigned(long amount) => amount < 1 ? "" : $"+{Format(amount)}";

    /// <summary>A gain without a dollar sign; nothing for an amount below 1.</summary>
    public static string FormatSignedNumber(long amount) => amount < 1 ? "" : $"+{FormatNumber(amount)}";

    private static string Format(long amount, string prefix)
    {
        CultureInfo culture = GameHost.Current.Texts.SelectedLocale?.Culture ?? CultureInfo.CurrentCulture;
        string sign = amount < 0 ? "-" : "";
        double size = Math.Abs((double)amount);
        if (size < Units[0].Scale)
            return sign + prefix + size.ToString("0", culture);

        // An amount that rounds up to 1000 of a unit is 1 of the next; the greatest unit takes all that is left.
        int unit = 0;
        while (unit < Units.Length - 1 && Round(size / Units[unit].Scale) >= 1000)
            unit++;
        return sign + prefix + Round(size / Units[unit].Scale).ToString("0.##", culture)
            + LocTableCache.GetCommon(Units[unit].Key, Units[unit].FallbackSuffix);
    }

    /// <summary>Keeps three digits.</summary>
    private static double Round(double value)
    {
        int decimals = value < 10 ? 2 : value < 100 ? 1 : 0;
        return Math.Round(value, decimals, MidpointRounding.AwayFromZero);
    }

    private sealed record Unit(double Scale, string Key, string FallbackSuffix);
}
