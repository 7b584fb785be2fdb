namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"NEWS_CONFIG": something that every player is told once.</summary>
/// <param name="Locales">Translations, by the language's code.</param>
public sealed record NewsConfig(
    string? Id, bool Enabled, IReadOnlyDictionary<string, NewsLocale?>? Locales, string? DefaultTitle, string? DefaultBody);
