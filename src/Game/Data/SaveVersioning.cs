using System.Globalization;

namespace Ironwake.Data;

/// <summary>The versions of saved games, which follow those of the program.</summary>
public static class SaveVersioning
{
    /// <summary>The program's version. Saved games hold it, so it never goes down.</summary>
    public const string ApplicationVersion = "7.1.0";

    public static int CurrentSaveVersion { get; } = ToSaveVersion(ApplicationVersion);

    /// <summary>A number for "major.minor.patch". What follows a dash or plus doesn't count.</summary>
    public static int ToSaveVersion(string? version)
    {
        string[] parts = (version ?? "").Trim().Split('-', '+')[0].Split('.');
        return Parse(0, highest: 99) * 100_000 + Parse(1, highest: 99) * 1000 + Parse(2, highest: 999);

        int Parse(int place, int highest) =>
            int.TryParse(parts.ElementAtOrDefault(place), CultureInfo.InvariantCulture, out int number)
                ? Math.Clamp(number, 0, highest)
                : 0;
    }
}
