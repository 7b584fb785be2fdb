/*
 * Keeps overrides in memory as a dictionary of key and text per locale name, filled from a JSON
 * file when a lookup, change or export first needs it. Lookups and changes apply to the locale
 * selected at that moment, so switching language switches the set in use. Changes stay in memory
 * until SaveToDisk writes the sets of all locales at once. FontValues asks here first and turns to
 * the fonts table only when no override is found.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;
using Ironwake.Engine;
using Ironwake.Engine.Storage;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// The values by which a developer tries out how texts are set in a language. They come before those of the string
/// table, and last in a file of their own once they are saved.
/// </summary>
public static class FontTuningOverrides
{
    private const string FileName = "font_tuning_overrides.json";

    /// <summary>
    /// The web defaults write names in camel case, such as "localeName", and match them in any case
    /// when reading.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web) { WriteIndented = true };

    private static Dictionary<string, Dictionary<string, string>> _valuesByLocale = [];
    /// <summary>
    /// The path last read, or null to make the next access read again. A host with another folder
    /// also causes a new read, which drops unsaved changes.
    /// </summary>
    private static string? _loadedFrom;

    public static string OverridesPath => GameHost.Current.Folder.PathOf(FileName);

    private static string? SelectedLocale => GameHost.Current.Texts.SelectedLocale?.Name;

    /// <summary>Reads the file, once in a run.</summary>
    public static void EnsureLoaded()
    {
        string path = OverridesPath;
        if (_loadedFrom == path)
            return;

        // Set before reading, so that a file that can't be read is reported once and not tried
        // again at each lookup.
        _loadedFrom = path;
        _valuesByLocale = [];
        try
        {
            if (File.Exists(path))
                Read(File.ReadAllText(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"Failed to load font tuning overrides: {exception.Message}");
        }
    }

    /// <summary>The value for the selected language, if it was changed.</summary>
    public static bool TryGetString(string key, [NotNullWhen(true)] out string? value)
    {
        EnsureLoaded();
        value = null;
        // The exact key wins; otherwise a blank at the end is ignored on either side: "Bold" finds
        // "Bold " and the reverse. An empty value counts as found and so hides the table's.
        return SelectedLocale is { } locale
            && _valuesByLocale.TryGetValue(locale, out Dictionary<string, string>? values)
            && (values.TryGetValue(key, out value) || values.TryGetValue(key.EndsWith(' ') ? key.TrimEnd(' ') : key + " ", out value));
    }

    /// <summary>
    /// Does nothing while no locale is selected.
    /// </summary>
    public static void SetStringForCurrentLocale(string key, string value)
    {
        EnsureLoaded();
        if (SelectedLocale is not { } locale)
            return;

        if (!_valuesByLocale.TryGetValue(locale, out Dictionary<string, string>? values))
            _valuesByLocale[locale] = values = [];
        values[key] = value;
    }

    /// <summary>
    /// The invariant culture gives "1.5" even where a comma is usual, which is the form FontValues
    /// parses.
    /// </summary>
    public static void SetFloatForCurrentLocale(string key, float value) =>
        SetStringForCurrentLocale(key, value.ToString(CultureInfo.InvariantCulture));

    public static void SetBoolForCurrentLocale(string key, bool value) =>
        SetStringForCurrentLocale(key, value ? "true" : "false");

    /// <summary>
    /// The file keeps the removed values until the next save.
    /// </summary>
    public static void ClearCurrentLocale()
    {
        EnsureLoaded();
        if (SelectedLocale is { } locale)
            _valuesByLocale.Remove(locale);
    }

    /// <summary>Writes the file; false if that failed.</summary>
    public static bool SaveToDisk()
    {
        try
        {
            SafeFile.Write(OverridesPath, Write());
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Failed to save font tuning overrides: {exception.Message}");
            return false;
        }
    }

    /// <summary>What the file would hold.</summary>
    public static string ExportJsonString() => System.Text.Encoding.UTF8.GetString(Write());

    /// <summary>Forgets what wasn't saved.</summary>
    internal static void Forget() => _loadedFrom = null;

    private static void Read(string json)
    {
        if (string.IsNullOrWhiteSpace(json))
            return;

        OverridesFile? file = JsonSerializer.Deserialize<OverridesFile>(json, Format);
        foreach (LocaleOverrides? locale in file?.Locales ?? [])
        {
            if (string.IsNullOrEmpty(locale?.LocaleName))
                continue;

            Dictionary<string, string> values = [];
            foreach (Entry? entry in locale.Entries ?? [])
            {
                if (!string.IsNullOrEmpty(entry?.Key))
                    values[entry.Key] = entry.Value ?? "";
            }

            // Replaces rather than merges: of two blocks for one locale, the later counts.
            _valuesByLocale[locale.LocaleName] = values;
        }
    }

    private static byte[] Write()
    {
        // Without this, saving before any lookup would overwrite the file with an empty set.
        EnsureLoaded();
        return JsonSerializer.SerializeToUtf8Bytes(
            new OverridesFile([.. _valuesByLocale.Select(locale =>
                new LocaleOverrides(locale.Key, [.. locale.Value.Select(value => new Entry(value.Key, value.Value))]))]),
            Format);
    }

    /// <summary>
    /// Everything is nullable because a file edited by hand may lack any part; Read skips entries
    /// without a key or locale name.
    /// </summary>
    private sealed record OverridesFile(List<LocaleOverrides?>? Locales);

    private sealed record LocaleOverrides(string? LocaleName, List<Entry?>? Entries);

    private sealed record Entry(string? Key, string? Value);
}
