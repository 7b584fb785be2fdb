using System.Globalization;
using Ironwake.Engine;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// How texts are set in the selected language: the values of the table <see cref="TableName.Fonts"/>, with a
/// developer's own ones before them.
/// </summary>
public static class FontValues
{
    /// <summary>The size of all texts; 1 is as designed. Without it the next two count.</summary>
    public const string Scale = "BestFitScaleAdjustment";

    public const string HeadingScale = "HeadingScaleAdjustment";

    public const string RegularScale = "RegularScaleAdjustment";

    /// <summary>How much higher headings stand, in units of the screen's design.</summary>
    public const string HeadingY = "HeadingAdjustY";

    public const string RegularY = "RegularAdjustY";

    /// <summary>Whether all texts are bold.</summary>
    public const string Bold = "Bold";

    /// <summary>The number, or nothing if there is none that can be read.</summary>
    public static float? FindNumber(string key)
    {
        if (Find(key) is not { } text)
            return null;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number))
            return number;

        Log.Error($"[{key}] Failed to parse {(key is HeadingY or RegularY ? "Y" : "scale")} adjustment value: '{text}'");
        return null;
    }

    public static bool IsTrue(string key) => bool.TryParse(Find(key), out bool isTrue) && isTrue;

    // Translators' tables sometimes have a blank after a key.
    private static string? Find(string key) =>
        FontTuningOverrides.TryGetString(key, out string? text)
        || LocTableCache.FontsTable.TryGetString(key, out text)
        || LocTableCache.FontsTable.TryGetString(key + " ", out text)
            ? text
            : null;
}
