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
