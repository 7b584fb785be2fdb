using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Ironwake.Engine.Text;

/// <summary>Finds the font file for a letter: Inter, or else one of the system's.</summary>
internal static class FontFaces
{
    private const float ExtraBoldThickening = 0.02f;
    private const float BlackThickening = 0.05f;

    private static readonly Dictionary<FontWeight, FontFace> _inter = LoadInter();
    private static readonly Dictionary<(int Character, bool IsBold, string Language), FontFace?> _substitutes = [];
    private static readonly Dictionary<(string Family, bool IsBold), FontFace> _system = [];
    private static readonly HashSet<int> _missingBlocks = [];
    private static string[]? _families;

    public static FontFace Inter(FontWeight weight) => _inter[weight];

    /// <summary>
    /// A system font that has the letter. Without one it is Inter, which shows a box, and the log says so once for
    /// each group of 256 letters.
    /// </summary>
    /// <param name="language">"ja", "ko", "zh" or nothing: the same sign is drawn differently in each.</param>
    public static FontFace Substitute(Rune letter, FontWeight weight, string language)
    {
        bool isBold = weight >= FontWeight.SemiBold;
        if (!_substitutes.TryGetValue((letter.Value, isBold, language), out FontFace? face))
        {
            face = Match(letter.Value, isBold, language) ?? Search(letter.Value, isBold, language);
            _substitutes[(letter.Value, isBold, language)] = face;
        }

        if (face is not null)
            return face;
        if (_missingBlocks.Add(letter.Value >> 8))
            Log.Warning($"No font on this system has the letter {letter} (U+{letter.Value:X4}) and its like.");
        return Inter(weight);
    }

    private static Dictionary<FontWeight, FontFace> LoadInter()
    {
        Dictionary<FontWeight, FontFace> faces = [];
        foreach ((string name, byte[] data) in InterFiles.Read())
        {
            if (Enum.TryParse(name[(name.IndexOf('-') + 1)..], out FontWeight weight))
                faces[weight] = new FontFace(SKTypeface.FromData(SKData.CreateCopy(data)));
        }

        // The typeface's files end at bold.
        SKTypeface bold = faces[FontWeight.Bold].Typeface;
        faces[FontWeight.ExtraBold] = new FontFace(bold) { Thickening = ExtraBoldThickening };
        faces[FontWeight.Black] = new FontFace(bold) { Thickening = BlackThickening };
        return faces;
    }

    /// <summary>Asks the system for a font; not every system has an answer.</summary>
    private static FontFace? Match(int letter, bool isBold, string language)
    {
        string[] languages = [language.Length > 0 ? language : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName];
        SKTypeface? typeface = SKFontManager.Default.MatchCharacter(null, StyleOf(isBold), languages, letter);
        return typeface is null ? null : SystemFace(typeface, isBold);
    }

    private static FontFace? Search(int letter, bool isBold, string language)
    {
        _families ??= SKFontManager.Default.GetFontFamilies();
        foreach (string family in _families.OrderBy(family => Unlikeness(family, language)))
        {
            if (SKFontManager.Default.MatchFamily(family, StyleOf(isBold)) is not { } typeface)
                continue;
            using SKFont letters = new(typeface);
            if (letters.ContainsGlyph(letter))
                return SystemFace(typeface, isBold);
        }

        return null;
    }

    /// <summary>How far a family is from the look of Inter, going by its name.</summary>
    private static int Unlikeness(string family, string language)
    {
        string region = language switch
        {
            "ja" => " JP",
            "ko" => " KR",
            "zh" => " SC",
            _ => "",
        };
        int unlikeness = family.Contains("Noto Sans") ? 0 : family.Contains("Sans") ? 2 : 8;
        if (family.Contains("Mono") || family.Contains("Serif") || family.Contains("Looped"))
            unlikeness += 16;
        if (region.Length > 0 && !family.EndsWith(region, StringComparison.Ordinal))
            unlikeness += 1;
        return unlikeness;
    }

    private static FontFace SystemFace(SKTypeface typeface, bool isBold)
    {
        if (!_system.TryGetValue((typeface.FamilyName, isBold), out FontFace? face))
        {
            face = new FontFace(typeface);
            _system[(typeface.FamilyName, isBold)] = face;
        }

        return face;
    }

    private static SKFontStyle StyleOf(bool isBold) => isBold ? SKFontStyle.Bold : SKFontStyle.Normal;
}
