namespace Ironwake.Utils.Categorisation;

/// <summary>Rates a statistic with 0 to 5 stars.</summary>
public static class ValueToStarsConverter
{
    /// <summary>By <see cref="ValueType"/>: what each star takes.</summary>
    public static IReadOnlyList<IReadOnlyList<float>> Thresholds { get; } =
    [
        [1.5f, 2, 4, 6, 8],
        [1, 200, 400, 600, 1000],
        [1, 2400, 3600, 4800, 6000],
        [1, 10, 23, 27, 50],
        [1, 20, 40, 60, 80],
        [1, 15, 30, 50, 70],
    ];

    public static int ConvertValueToStars(float value, ValueType valueType) =>
        Thresholds[(int)valueType].Count(threshold => threshold <= value);
}
