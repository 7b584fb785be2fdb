using Ironwake.Engine;
using Ironwake.Engine.Localisation;

namespace Ironwake.Utils.Localisation;

/// <summary>
/// The string tables of the game. A table that hasn't been loaded in advance is loaded when its first text is needed.
/// </summary>
public static class LocTableCache
{
    public static LocTable CommonTable { get; } = new(TableName.Common);

    public static LocTable ScreensSceneTable { get; } = new(TableName.ScreensScene);

    public static LocTable FontsTable { get; } = new(TableName.Fonts);

    public static LocTable BattleSceneTable { get; } = new(TableName.BattleScene);

    public static LocTable StoryTable { get; } = new(TableName.Story);

    public static LocTable TutorialTable { get; } = new(TableName.Tutorial);

    public static LocTable HecklesTable { get; } = new(TableName.Heckles);

    public static LocTable BattleDialogueTable { get; } = new(TableName.BattleDialogue);

    /// <summary>
    /// Selects the language that the player chose. Call it once, before any text is shown; a later choice counts from
    /// the next start.
    /// </summary>
    /// <param name="language">A locale's name as in the settings, or nothing while the player never chose one.</param>
    public static void SelectLanguage(string? language)
    {
        TextCatalogue texts = GameHost.Current.Texts;
        if (texts.Locales.FirstOrDefault(locale => locale.Name == language) is { } chosen)
            texts.Select(chosen);
        else if (!string.IsNullOrEmpty(language))
            Log.Warning($"[LocTableCache] Language '{language}' not found. Falling back to {texts.SelectedLocale}");
    }

    /// <summary>Loads what the first screens show.</summary>
    public static Task PreloadStartupAsync() =>
        PreloadAsync(TableName.Common, TableName.ScreensScene, TableName.Fonts);

    /// <summary>Loads the other tables.</summary>
    public static Task PreloadNonCriticalAsync() => PreloadAsync(
        TableName.BattleScene, TableName.Story, TableName.Tutorial, TableName.Heckles, TableName.BattleDialogue);

    /// <summary>A text of <see cref="CommonTable"/>, or <paramref name="fallback"/> if it has none.</summary>
    public static string GetCommon(string key, string fallback) =>
        CommonTable.TryGetString(key, out string? text) ? text : fallback;

    private static Task PreloadAsync(params string[] tables) =>
        Task.WhenAll(tables.Select(table => GameHost.Current.Texts.LoadTableAsync(table).End));
}
