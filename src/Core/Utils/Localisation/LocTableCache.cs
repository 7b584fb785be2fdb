using System.Diagnostics.CodeAnalysis;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Localisation;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// The string tables of the game. A table that hasn't been loaded in advance is loaded when its first text is needed.
/// </summary>
public static class LocTableCache
{
    private const string TimingPrefix = "[BOOTSTRAP_TIMING] LocTableCache";

    private static TextCatalogue? _languageChosenFor;
    private static Preloads? _preloads;

    public static LocTable CommonTable { get; } = new(TableName.Common);

    public static LocTable ScreensSceneTable { get; } = new(TableName.ScreensScene);

    public static LocTable FontsTable { get; } = new(TableName.Fonts);

    public static LocTable BattleSceneTable { get; } = new(TableName.BattleScene);

    public static LocTable StoryTable { get; } = new(TableName.Story);

    public static LocTable TutorialTable { get; } = new(TableName.Tutorial);

    public static LocTable HecklesTable { get; } = new(TableName.Heckles);

    public static LocTable BattleDialogueTable { get; } = new(TableName.BattleDialogue);

    private static LocTable[] StartupTables => [CommonTable, ScreensSceneTable, FontsTable];

    private static LocTable[] NonCriticalTables => [BattleSceneTable, StoryTable, TutorialTable, HecklesTable, BattleDialogueTable];

    /// <summary>Those of the running host.</summary>
    private static Preloads CurrentPreloads =>
        _preloads?.Texts == GameHost.Current.Texts ? _preloads : _preloads = new Preloads(GameHost.Current.Texts);

    private static float Now => GameHost.Current.Clock.RealTime;

    /// <summary>Selects the language that the player chose. A choice in the settings counts from the next start.</summary>
    /// <param name="language">A locale's name as in the settings, or nothing while the player never chose one.</param>
    public static void SelectLanguage(string? language)
    {
        TextCatalogue texts = GameHost.Current.Texts;
        _languageChosenFor = texts;
        if (texts.Locales.FirstOrDefault(locale => locale.Name == language) is { } chosen)
        {
            texts.Select(chosen);
            Log.Information($"[LocTableCache] Selected locale: {chosen.Name}");
        }
        else if (!string.IsNullOrEmpty(language))
        {
            Log.Warning($"[LocTableCache] Language '{language}' not found. Falling back to {texts.SelectedLocale?.Name ?? "default"}");
        }
    }

    /// <summary>Selects the player's language and loads what the first screens show, both once in a run.</summary>
    public static Task PreloadStartupAsync() => CurrentPreloads.Startup ??= PreloadAsync("startup", StartupTables);

    /// <summary>Loads the other tables after those.</summary>
    public static async Task PreloadNonCriticalAsync()
    {
        await PreloadStartupAsync();
        await (CurrentPreloads.NonCritical ??= PreloadAsync("non-critical", NonCriticalTables));
    }

    public static Task PreloadAllAsync() => PreloadNonCriticalAsync();

    /// <summary>Loads one table on a later turn and hands it to <paramref name="onLoaded"/>.</summary>
    public static async Task LoadTableAsync(string tableName, Action<LocTable>? onLoaded = null)
    {
        await GameHost.Current.Texts.LoadTableAsync(tableName).End;
        onLoaded?.Invoke(new LocTable(tableName));
    }

    /// <summary>A text of <see cref="CommonTable"/>, or <paramref name="fallback"/> if it has none.</summary>
    public static string GetCommon(string key, string fallback) =>
        CommonTable.TryGetString(key, out string? text) ? text : fallback;

    /// <summary>Lets go of all tables. Each is fetched again when its next text is needed.</summary>
    public static void ReleaseAll()
    {
        foreach (LocTable table in StartupTables.Concat(NonCriticalTables))
            table.Release();
    }

    private static async Task PreloadAsync(string stage, LocTable[] tables)
    {
        float start = Now;
        Log.Information($"{TimingPrefix} '{stage}' BEGIN t={start:F3}s");
        if (_languageChosenFor != GameHost.Current.Texts && DataProvider.IsGameLoaded)
            SelectLanguage(DataProvider.SettingsManager.Language);
        Log.Information($"{TimingPrefix} '{stage}' after EnsureLocaleSelectedAsync t={Now:F3}s +{Now - start:F3}s");

        LocTable[] missing = [.. tables.Where(table => !table.IsLoaded)];
        await Task.WhenAll(missing.Select(PreloadAsync));
        Log.Information(
            $"{TimingPrefix} '{stage}' DONE t={Now:F3}s elapsed={Now - start:F3}s "
            + $"(locale={GameHost.Current.Texts.SelectedLocale?.Name ?? "unknown"}, loadedTables={missing.Length})");
    }

    private static async Task PreloadAsync(LocTable table)
    {
        float start = Now;
        await LoadTableAsync(table.Name);
        Log.Information($"{TimingPrefix} table '{table.Name}' loaded in {(Now - start) * 1000:F0}ms t={Now:F3}s");
    }

    /// <summary>The loads of the two groups of tables, once they have begun.</summary>
    private sealed record Preloads(TextCatalogue Texts)
    {
        public Task? Startup { get; set; }

        public Task? NonCritical { get; set; }
    }
}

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
            _table = Find(texts) ?? new StringTable(name, new Dictionary<string, string>());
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

/// <summary>The string tables.</summary>
public static class TableName
{
    /// <summary>What all scenes share: names of items and of enumerations' values, hints, short forms of numbers.</summary>
    public const string Common = "Common";

    /// <summary>The menus.</summary>
    public const string ScreensScene = "ScreensScene";

    /// <summary>How texts are set in each language; see <see cref="FontValues"/>.</summary>
    public const string Fonts = "Fonts";

    public const string BattleScene = "BattleScene";

    public const string Story = "StoryTable";

    public const string Tutorial = "Tutorial";

    /// <summary>Taunts.</summary>
    public const string Heckles = "Heckles";

    /// <summary>What is said over the radio during a battle.</summary>
    public const string BattleDialogue = "BattleDialogue";
}

public static class EnumKeyCreator
{
    /// <summary>The key of a value's name in <see cref="LocTableCache.CommonTable"/>, such as "Enums/Difficulty/Hard".</summary>
    public static string CreateKey<TEnum>(TEnum value) where TEnum : struct, Enum =>
        $"Enums/{typeof(TEnum).Name}/{value}";
}
