using System.Text.Json;
using Ironwake.Engine.Assets;

namespace Ironwake.Engine.Localisation;

/// <summary>
/// The languages and their string tables. A folder holds one folder a language ("en"), and that one JSON object a
/// table ("Common.json") with texts by key.
/// </summary>
public sealed class TextCatalogue
{
    private static readonly JsonSerializerOptions Format = new()
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    private readonly AssetCatalogue _assets;
    private readonly List<Locale> _locales = [];

    internal TextCatalogue(AssetCatalogue assets) => _assets = assets;

    /// <summary>Raised after another language has been selected.</summary>
    public event Action? LocaleChanged;

    /// <summary>All languages, English first.</summary>
    public IReadOnlyList<Locale> Locales => _locales;

    /// <summary>The language in use. At first it is the system's, if there are texts for it, or else English.</summary>
    public Locale? SelectedLocale { get; private set; }

    /// <summary>Makes the tables of a folder known.</summary>
    public void AddFolder(string path)
    {
        foreach (string folder in Directory.GetDirectories(path).Order(StringComparer.Ordinal))
        {
            Locale locale = Locale.FromCode(Path.GetFileName(folder));
            _locales.Insert(locale.Code == "en" ? 0 : _locales.Count, locale);
            foreach (string file in Directory.GetFiles(folder, "*.json"))
            {
                string table = Path.GetFileNameWithoutExtension(file);
                _assets.Register(AddressOf(table, locale), () => Read(table, locale, file));
            }
        }

        string system = System.Globalization.CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
        SelectedLocale ??= _locales.Find(locale => locale.Code == system) ?? _locales.FirstOrDefault();
    }

    public void Select(Locale locale)
    {
        if (locale == SelectedLocale)
            return;
        SelectedLocale = locale;
        Listeners.Tell(LocaleChanged, nameof(LocaleChanged));
    }

    /// <summary>Begins to load a table in the selected language.</summary>
    public AssetHandle<StringTable> LoadTableAsync(string table) =>
        _assets.LoadAsync<StringTable>(AddressOf(table, SelectedLocale));

    /// <summary>The table at once, or nothing if the language lacks it.</summary>
    public StringTable? FindTable(string table, Locale? locale = null) =>
        _assets.TryLoad(AddressOf(table, locale ?? SelectedLocale), out StringTable? found) ? found : null;

    /// <summary>Lets go of a table in all languages. It is read again when it is next needed.</summary>
    public void ReleaseTable(string table)
    {
        foreach (Locale locale in _locales)
            _assets.Release(AddressOf(table, locale));
    }

    private static string AddressOf(string table, Locale? locale) => $"Strings/{locale?.Code}/{table}";

    private static StringTable Read(string name, Locale locale, string file)
    {
        try
        {
            using FileStream stream = File.OpenRead(file);
            Dictionary<string, string> texts = JsonSerializer.Deserialize<Dictionary<string, string>>(stream, Format) ?? [];
            return new StringTable(name, texts);
        }
        catch (JsonException exception)
        {
            throw new InvalidDataException($"{locale.Code}/{Path.GetFileName(file)}: {exception.Message}", exception);
        }
    }
}
