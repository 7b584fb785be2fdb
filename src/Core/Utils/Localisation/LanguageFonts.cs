using System.Globalization;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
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
        return prefix.Length > 0 && GameHost.Current.Assets.TryLoad($"Fonts/{prefix}{kind}", out Font? font) ? font : style.Font;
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

/// <summary>Shows the localised text of the same object in capitals.</summary>
public sealed class AllCaps : SceneComponent
{
    protected override void OnEnabled()
    {
        LocalisedText text = SceneObject.GetRequiredComponent<LocalisedText>();
        text.Updated += Show;
        text.Refresh();
    }

    protected override void OnDisabled()
    {
        if (GetComponent<LocalisedText>() is { } text)
            text.Updated -= Show;
    }

    private void Show(string text)
    {
        if (GetComponent<Label>() is { } label && GameHost.Current.Texts.SelectedLocale is { } locale)
            label.Text = text.ToUpper(locale.Culture).Replace('ß', 'ẞ');
    }
}
