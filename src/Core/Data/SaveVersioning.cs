using System.Globalization;

namespace Ironwake.Data;

/// <summary>
/// The versions of saved games, which follow those of the program: 605012 stands for 6.5.12. Older programs wrote
/// other numbers, so what decides is the family, which is 651 for that one.
/// </summary>
public static class SaveVersioning
{
    /// <summary>
    /// The program's version. Saved games hold it, so it never goes down, and the middle number stays below 10.
    /// </summary>
    public const string ApplicationVersion = "7.1.0";

    private const int MajorStep = 100_000;
    private const int MinorStep = 1000;
    private const int LastLegacyVersion = 5;
    private const int FirstModernMajor = 6;
    private const int FirstModernFamily = 600;
    private const int SmallestFamily = 10;

    public static int CurrentSaveVersion { get; } = ToSaveVersion(ApplicationVersion);

    public static int CurrentAppMajorVersion => CurrentSaveVersion / MajorStep;

    /// <summary>A number for "major.minor.patch". What follows a dash or plus doesn't count.</summary>
    public static int ToSaveVersion(string? version)
    {
        string[] parts = (version ?? "").Trim().Split('-', '+')[0].Split('.');
        return Parse(0, highest: 99) * MajorStep + Parse(1, highest: 99) * MinorStep + Parse(2, highest: 999);

        int Parse(int place, int highest) =>
            int.TryParse(parts.ElementAtOrDefault(place), CultureInfo.InvariantCulture, out int number)
                ? Math.Clamp(number, 0, highest)
                : 0;
    }

    /// <summary>The major number, the minor one and the first digit of the patch: 651 for 6.5.12.</summary>
    public static int ToFamilyVersion(int saveVersion)
    {
        if (saveVersion < 0)
            return 0;
        if (saveVersion < MajorStep)
            return FirstDigits(saveVersion, count: 3);

        int minor = Math.Min(saveVersion / MinorStep % 100, 9);
        return saveVersion / MajorStep * 100 + minor * 10 + FirstDigits(saveVersion % MinorStep, count: 1);
    }

    /// <summary>Fails for numbers that are too small to hold a program's version.</summary>
    public static bool TryGetMajorMinor(int saveVersion, out int major, out int minor)
    {
        int family = ToFamilyVersion(saveVersion);
        bool hasVersion = family >= SmallestFamily;
        (major, minor) = hasVersion ? (family / 100, family / 10 % 10) : (0, 0);
        return hasVersion;
    }

    /// <summary>Whether the number is one of the first formats, which had no program's version.</summary>
    public static bool IsLegacyBinaryVersion(int saveVersion) => saveVersion is >= 0 and <= LastLegacyVersion;

    /// <summary>Whether a saved game comes from a version that this program knows how to migrate.</summary>
    public static bool IsModern(int saveVersion) => ToFamilyVersion(saveVersion) >= FirstModernFamily;

    /// <summary>Whether the server can have a game of that version: a first format, or not too old or new.</summary>
    public static bool IsPlausibleCloudSaveVersion(int saveVersion) =>
        IsLegacyBinaryVersion(saveVersion)
        || (TryGetMajorMinor(saveVersion, out int major, out _) && major >= FirstModernMajor && major <= CurrentAppMajorVersion);

    /// <summary>Whether a saved game is older than 6.5.</summary>
    public static bool IsBefore65(int saveVersion) =>
        IsLegacyBinaryVersion(saveVersion) || ToFamilyVersion(saveVersion) is >= SmallestFamily and < 650;

    private static int FirstDigits(int number, int count)
    {
        int limit = (int)Math.Pow(10, count);
        while (number >= limit)
            number /= 10;
        return number;
    }
}
