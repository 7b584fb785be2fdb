using System.Diagnostics;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Localisation;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// The string tables of the game. A table that hasn't been loaded in advance is loaded when its first text is needed.
/// </summary>
public static class LocTableCache
{
    private static TextCatalogue? _languageChosenFor;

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

    /// <summary>Selects the player's language, once in a run, and loads what the first screens show.</summary>
    public static Task PreloadStartupAsync()
    {
        if (_languageChosenFor != GameHost.Current.Texts && DataProvider.IsGameLoaded)
            SelectLanguage(DataProvider.SettingsManager.Language);
        return PreloadAsync("startup", StartupTables);
    }

    /// <summary>Loads the other tables after those.</summary>
    public static async Task PreloadNonCriticalAsync()
    {
        await PreloadStartupAsync();
        await PreloadAsync("non-critical", NonCriticalTables);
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
        long start = Stopwatch.GetTimestamp();
        await Task.WhenAll(tables.Select(table => LoadTableAsync(table.Name)));
        Log.Information(
            $"[BOOTSTRAP_TIMING] LocTableCache '{stage}' DONE elapsed={Stopwatch.GetElapsedTime(start).TotalSeconds:F3}s "
            + $"(locale={GameHost.Current.Texts.SelectedLocale?.Name ?? "unknown"}, loadedTables={tables.Length})");
    }
}
