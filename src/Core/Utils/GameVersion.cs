using System.Globalization;

namespace Ironwake.Utils;

/// <summary>Orders versions like "1.2.10" by their first four numbers. What is missing or no number counts as 0.</summary>
public static class GameVersion
{
    private const int NumOfParts = 4;

    public static bool IsVersionLessThan(string? current, string? required) => CompareVersions(current, required) < 0;

    /// <returns>-1, 0 or 1.</returns>
    public static int CompareVersions(string? a, string? b) => Math.Sign(Parse(a).AsSpan().SequenceCompareTo(Parse(b)));

    /// <summary>All digits as one number: 1.2.3 is 123.</summary>
    public static int VersionToInt(string version) => int.Parse(version.Replace(".", ""), CultureInfo.InvariantCulture);

    private static int[] Parse(string? version)
    {
        string[] parts = (version ?? "").Trim().Split('-', '+')[0].Split('.');
        int[] numbers = new int[NumOfParts];
        for (int i = 0; i < Math.Min(parts.Length, NumOfParts); i++)
            numbers[i] = int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
        return numbers;
    }
}
