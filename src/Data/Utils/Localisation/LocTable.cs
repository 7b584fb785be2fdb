using System.Diagnostics.CodeAnalysis;
using Ironwake.Engine;
using Ironwake.Engine.Localisation;

namespace Ironwake.Utils.Localisation;

/// <summary>The texts of one string table, always in the selected language. Looking one up never fails.</summary>
public sealed class LocTable(string name)
{
    /// <summary>What translators leave where a text is still to come.</summary>
    private const string Untranslated = " ";

    private StringTable? _table;
    private Locale? _locale;

    /// <summary>One of <see cref="TableName"/>.</summary>
    public string Name => name;

    /// <summary>Whether it holds the texts of the selected language.</summary>
    [MemberNotNullWhen(true, nameof(_table))]
    internal bool IsLoaded => _table is not null && ReferenceEquals(_locale, GameHost.Current.Texts.SelectedLocale);

    /// <summary>The text, or one that says that it is missing.</summary>
    public string GetString(string? key)
    {
        if (string.IsNullOrEmpty(key))
        {
            Log.Warning("[LocTable] GetString called with null/empty key");
            return "";
        }

        if (Load().Find(key) is { } text && text != Untranslated)
            return text;

        string locale = GameHost.Current.Texts.SelectedLocale?.Name ?? "null";
        Log.Warning($"[LocTable] Not localized - key: {key}, locale: {locale}");
        return $"{key} is Not localised in {locale} yet";
    }

    /// <summary>Whether there is a text that is more than blanks.</summary>
    public bool TryGetString(string? key, [NotNullWhen(true)] out string? text)
    {
        text = string.IsNullOrEmpty(key) ? null : Load().Find(key);
        return !string.IsNullOrWhiteSpace(text);
    }

    internal void Release()
    {
        _table = null;
        GameHost.Current.Texts.ReleaseTable(name);
    }

    private StringTable Load()
    {
        TextCatalogue texts = GameHost.Current.Texts;
        if (!IsLoaded)
        {
            _locale = texts.SelectedLocale;
            _table = Find(texts) ?? new StringTable(name, Locale.FromCode(""), new Dictionary<string, string>());
        }

        return _table;
    }

    private StringTable? Find(TextCatalogue texts)
    {
        try
        {
            return texts.FindTable(name);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"[LocTable] {name}");
            return null;
        }
    }
}
