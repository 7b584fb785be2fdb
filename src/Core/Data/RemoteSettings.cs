using System.Text.RegularExpressions;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data;

/// <summary>Lays the server's documents over the catalogue. A document that can't be used changes nothing.</summary>
internal sealed partial class RemoteSettings(GameModel game, SettingsManager settings, ShopAccount shop, Action save)
{
    private const string EmptyDocument = "{}";
    private const string KeepingDefaults = " - keeping StaticData defaults";
    private const string DefaultLocaleCode = "en";
    private const string DefaultNewsTitle = "Update";

    /// <summary>Where a matchmaking service expects players who have its configuration.</summary>
    private const string MatchmakingQueue = "iwqueuname";

    /// <summary>What the news panel is to show next. It takes the item away.</summary>
    public NewsItem? PendingNews { get; set; }

    /// <summary>As of the last <see cref="RefreshPVPServerStatus"/>.</summary>
    public bool PvPServerAvailable { get; private set; }

    // Shop, prices and arenas are the catalogue's own unless these are switched on, which no program does.
    internal bool UseRemoteShopConfig { get; set; }

    internal bool UseRemoteEcoConfig { get; set; }

    internal bool UseRemotePvPConfig { get; set; }

    private IRemoteConfig Config => OnlineServices.Current.Config;

    /// <summary>Fetches. The documents are applied if they come from the server.</summary>
    public Task ApplyRemoteConfig()
    {
        Log.Information("ApplyRemoteSettings");
        Config.Fetched -= ApplyRemoteConfig;
        Config.Fetched += ApplyRemoteConfig;
        return Config.Fetch();
    }

    /// <summary>Fetches, and applies whatever is known then.</summary>
    public async Task FetchConfigs()
    {
        try
        {
            await Config.Fetch();
            GetConfigValues();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Fetching the remote configuration");
        }
    }

    /// <summary>Applies every document, and saves.</summary>
    public void GetConfigValues()
    {
        ApplyDocument<GameConfig>("GAME_CONFIG", ApplyPayouts, KeepingDefaults, whenEmpty: ".");
        if (UseRemoteShopConfig)
            ApplyDocument<VirtualShopConfig>("SHOP_CONFIG", document => shop.VirtualShopConfig = document);
        if (UseRemoteEcoConfig)
            ApplyDocument<EcoConfig>("ECO_CONFIG", ApplyVariantPrices);
        if (UseRemotePvPConfig)
            ApplyDocument<PvPConfig>("PVP_CONFIG", ApplyArenas, KeepingDefaults);
        game.QueueName = MatchmakingQueue;
        ApplyDocument<PvPSysReqs>(
            "PVP_REQUIREMENTS", ApplyRequirements, KeepingDefaults, whenEmpty: " (and ConnectionManager will apply its own fallback).");
        ApplyDocument<NewsConfig>("NEWS_CONFIG", ApplyNews);
        save();
    }

    /// <summary>"ar" for "Arabic (ar)".</summary>
    public static string ExtractLocaleCode(string? language) =>
        InParentheses().Match(language ?? "") is { Success: true } match ? match.Groups[1].Value : DefaultLocaleCode;

    /// <summary>The version of the game that online battles need.</summary>
    public string GetPVPVersion() => Config.Text("CURRENT_VERSION", "") is var version && !string.IsNullOrWhiteSpace(version)
        ? version
        : SaveVersioning.ApplicationVersion;

    /// <summary>Whether the server's operator has opened online battles.</summary>
    public bool RefreshPVPServerStatus() => PvPServerAvailable = Config.Flag("PVP_SERVER_AVAILABLE", false);

    private void ApplyRemoteConfig(ConfigOrigin origin)
    {
        Log.Information($"===> config.{origin}");
        if (origin != ConfigOrigin.Remote)
            return;

        game.HasSyncdShop = true;
        GetConfigValues();
    }

    /// <param name="consequence">What a warning says of a document that isn't applied.</param>
    /// <param name="whenEmpty">The end of the warning, for a document that should be there.</param>
    private void ApplyDocument<T>(string key, Action<T> apply, string consequence = "", string? whenEmpty = null) where T : class
    {
        try
        {
            string json = Config.Json(key, EmptyDocument);
            Log.Information($"Fetched {key}: {json}");
            if (json != EmptyDocument && RemoteDocument.Read<T>(json) is { } document)
                apply(document);
            else if (whenEmpty is not null)
                Log.Warning($"[RemoteConfig] {key} empty{consequence}{whenEmpty}");
        }
        catch (Exception exception)
        {
            Log.Warning($"[RemoteConfig] Failed to parse {key}{consequence}. Error: {exception.Message}");
        }
    }

    private void ApplyPayouts(GameConfig config)
    {
        if (config.GameConfigs is not { Count: > 0 } payouts)
        {
            Log.Warning($"[RemoteConfig] GAME_CONFIG missing 'gameconfigs'{KeepingDefaults}.");
            return;
        }

        RemoteDocument.RefuseNegative(payouts.Values);
        StaticData.GameConfigs = payouts;
    }

    private void ApplyVariantPrices(EcoConfig config)
    {
        if (config.Categories?.ElementAtOrDefault(ShopItemKind.Variant.Category)?.Items is { } prices)
            ShopAccount.SetPrices(ShopItemKind.Variant, prices);
        shop.EcoConfig = config;
    }

    private void ApplyArenas(PvPConfig config)
    {
        if (config.Arenas is not [_, ..] arenas)
            return;

        RemoteDocument.RefuseNegative(arenas.SelectMany(arena => (int[])
        [
            arena.CostCoins, arena.CostCredits, arena.PrizeCoins, arena.PrizeCredits, arena.PrizeNukes,
            arena.ConsolationCredits, arena.ConsolationNukes,
        ]));
        StaticData.Arenas = [.. arenas];
    }

    private void ApplyRequirements(PvPSysReqs config)
    {
        (int cores, int frequency, int latency) = config.PvPSystemReqs ?? new PvPSystemRequirements(0, 0, 0);
        RemoteDocument.RefuseNegative([cores, frequency, latency]);
        (StaticData.MinCPUCores, StaticData.MinCPUFrequency, StaticData.MaxLatency) = (cores, frequency, latency);
    }

    private void ApplyNews(NewsConfig news)
    {
        if (!news.Enabled || news.Id == game.LastSeenNewsId)
            return;

        // Until the player has chosen, the game speaks the system's language.
        string code = ExtractLocaleCode(settings.Language ?? GameHost.Current.Texts.SelectedLocale?.Name);
        PendingNews = news.Locales?.GetValueOrDefault(code) is { } translation
            ? new NewsItem(news.Id, translation.Title ?? "", translation.Body ?? "")
            : new NewsItem(news.Id, news.DefaultTitle ?? DefaultNewsTitle, news.DefaultBody ?? "");
        Log.Information($"[NewsConfig] Pending news: id={news.Id}, locale={code}, title={PendingNews.Title}");
    }

    [GeneratedRegex(@"\(([^)]+)\)")]
    private static partial Regex InParentheses();
}
