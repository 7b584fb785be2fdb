using Ironwake.Engine.Localisation;
using Ironwake.Engine.Text;

namespace Ironwake.Utils.Localisation;

/// <summary>How languages that are written in other letters are set.</summary>
public static class LanguageFonts
{
    private const string Cyrillic = "Cyrillic";

    /// <summary>The first part of the names of a language's fonts; empty where the game's own serve.</summary>
    public static string GetLanguagePrefix(Locale locale) => locale.Culture.TwoLetterISOLanguageName switch
    {
        "ko" => "Korean",
        "ja" => "Japanese",
        "zh" => "Chinese",
        "ar" => "Arabic",
        "th" => "Thai",
        "ru" => Cyrillic,
        _ => "",
    };

    /// <summary>Whether texts keep their size and wrap instead of shrinking to fit.</summary>
    public static bool IsEasternLocale(Locale locale) => GetLanguagePrefix(locale) is not ("" or Cyrillic);

    /// <summary>Headings are set in bold letters.</summary>
    public static bool IsHeading(TextStyle style) => style.Font.Weight >= FontWeight.Bold;

    /// <summary>The font that shows a language's letters in place of one of the game's.</summary>
    public static Font Choose(TextStyle style, Locale locale)
    {
        string prefix = GetLanguagePrefix(locale);
        string kind = IsHeading(style) ? "Heading" : "Regular";
        return (prefix.Length > 0 ? Font.Find($"Fonts/{prefix}{kind}") : null) ?? style.Font;
    }

    /// <summary>A style of the design as a language needs it.</summary>
    /// <param name="scale">Multiplies the size of the letters.</param>
    public static TextStyle Adapt(TextStyle style, Locale locale, float scale = 1, bool isBold = false)
    {
        TextStyle adapted = style with
        {
            Font = Choose(style, locale),
            IsBold = style.IsBold || isBold,
            Size = style.Size * scale,
            SmallestSize = style.SmallestSize * scale,
            LargestSize = style.LargestSize * scale,
        };
        if (!IsEasternLocale(locale))
            return adapted;

        return adapted with
        {
            HasBestFit = false,
            Wraps = true,
            Overflow = TextOverflow.Spill,
            Size = style.HasBestFit ? Math.Clamp(adapted.Size, adapted.SmallestSize, adapted.LargestSize) : adapted.Size,
        };
    }
}
