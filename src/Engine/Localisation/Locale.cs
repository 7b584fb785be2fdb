using System.Globalization;

namespace Ironwake.Engine.Localisation;

/// <summary>A language that the game has texts for.</summary>
/// <param name="Code">The language's code, such as "en".</param>
/// <param name="Name">The English name with the code, such as "English (en)".</param>
public sealed record Locale(string Code, string Name)
{
    /// <summary>How numbers and dates are written in this language.</summary>
    public CultureInfo Culture { get; } = FindCulture(Code);

    public static Locale FromCode(string code)
    {
        CultureInfo culture = FindCulture(code);
        return new Locale(code, $"{(culture.Name.Length > 0 ? culture.EnglishName : code)} ({code})");
    }

    public override string ToString() => Name;

    private static CultureInfo FindCulture(string code)
    {
        try
        {
            return CultureInfo.GetCultureInfo(code);
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }
}
