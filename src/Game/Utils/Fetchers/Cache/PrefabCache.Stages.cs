using System.Diagnostics;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers.Cache;

// Loading ahead of need: first the hub's captain, then what the menus show, then everything that a battle may need.
// The shop's goods load when the shop opens.
public static partial class PrefabCache
{
    private static readonly LoadStage _hub = new("Hub");
    private static readonly LoadStage _screens = new("Screens");
    private static readonly LoadStage _battle = new("Battle");
    private static readonly LoadStage _shop = new("Shop");

    public static event Action<LoadProgress>? ProgressChanged;

    /// <summary>The player's saved game. What it uses is loaded first.</summary>
    public static GameModel? SavedGame { get; set; }

    /// <summary>True once the hub can be shown.</summary>
    public static bool IsInitialized => _hub.IsReady;

    /// <summary>True once all menus can be shown.</summary>
    public static bool IsNavigationReady => _screens.IsReady;

    public static bool IsBattleReady => _battle.IsReady;

    public static bool IsShopCatalogReady => _shop.IsReady;

    /// <summary>Loads the captain of a loadout, by default the saved game's.</summary>
    public static Task CreatePrefabCacheAsync(Loadout? loadout = null) =>
        _hub.EnsureAsync(() => LoadHubAsync(loadout ?? SavedGame?.PlayerLoadout));

    /// <summary>Begins to load what the menus show. <see cref="EnsureAllStagesCompleteAsync"/> waits for it.</summary>
    public static void StartRemainingStages()
    {
        if (_hub.IsReady)
            _screens.EnsureAsync(LoadScreensAsync);
        else
            Log.Warning("[PrefabCache] StartRemainingStages called before the hub has loaded.");
    }

    /// <summary>Waits for the stages that were started, and starts none.</summary>
    public static Task EnsureAllStagesCompleteAsync() => _screens.Load ?? _hub.Load ?? Task.CompletedTask;

    /// <summary>Waits until somebody has started the menus' stage and it is done.</summary>
    public static async Task EnsureFullCatalogLoadedAsync()
    {
        while (_screens.Load is null)
            await Task.Yield();
        await _screens.Load;
    }

    /// <summary>Loads what a battle needs, if the menus' stage was started before.</summary>
    public static Task EnsureBattleReadyAsync() =>
        _screens.Load is null ? EnsureAllStagesCompleteAsync() : _battle.EnsureAsync(LoadBattleAsync);

    /// <summary>Loads everything that is missing for a battle, whatever was loaded before.</summary>
    public static async Task EnsureBattleEntryReadyAsync(Loadout? loadout = null)
    {
        await CreatePrefabCacheAsync(loadout);
        StartRemainingStages();
        await EnsureAllStagesCompleteAsync();
        await EnsureBattleReadyAsync();
    }

    public static Task EnsureShopCatalogAsync() => _shop.EnsureAsync(LoadShopAsync);

    /// <summary>Tells the loading screen how far something has come.</summary>
    public static void ReportProgress(string stage, float fraction, string message)
    {
        Log.Information($"[PrefabCache] {stage}: {message} ({fraction:P0})");
        try
        {
            ProgressChanged?.Invoke(new LoadProgress(stage, Math.Clamp(fraction, 0, 1), message));
        }
        catch (Exception exception)
        {
            Log.Warning($"[PrefabCache] Progress listener failed: {exception.Message}");
        }
    }

    private static async Task LoadHubAsync(Loadout? loadout)
    {
        PrefabFetcher.ResetPerfCounters();
        CaptainExoKey captain = loadout?.CurrentCaptain ?? StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);
        await LoadAsync("CaptainExos", Captains, [captain]);
        PrefabFetcher.LogPerfSummary();
    }

    private static Task LoadScreensAsync()
    {
        HullKey hull = SavedGame?.PlayerLoadout.Hull ?? StaticPrefabKeys.Hulls.AllKeys[0];
        return Task.WhenAll(
            LoadAsync("Hulls", Cruisers, [hull]),
            LoadAsync("Buildings", Buildings, SavedGame?.UnlockedBuildings ?? StaticPrefabKeys.Buildings.AllKeys),
            LoadAsync("Units", Units, SavedGame?.UnlockedUnits ?? StaticPrefabKeys.Units.AllKeys),
            LoadAsync("Drone", Drones, [StaticPrefabKeys.Effects.BuilderDrone]));
    }

    private static Task LoadBattleAsync() => Task.WhenAll(
        LoadAsync("Projectiles", Projectiles, StaticPrefabKeys.Projectiles.AllKeys),
        LoadAsync("Explosions", Explosions, StaticPrefabKeys.Explosions.AllKeys),
        LoadAsync("ShipDeaths", ShipDeaths, StaticPrefabKeys.ShipDeaths.AllKeys),
        LoadAsync("BattleBuildings", Buildings, StaticPrefabKeys.Buildings.AllKeys),
        LoadAsync("BattleUnits", Units, StaticPrefabKeys.Units.AllKeys));

    private static Task LoadShopAsync() => Task.WhenAll(
        LoadAsync("ShopBodykits", Bodykits, StaticPrefabKeys.BodyKits.AllKeys),
        LoadAsync("ShopVariants", Variants, [.. StaticPrefabKeys.Variants.AllKeys.Where(PrefabFetcher.HasPrefab)]));

    private static async Task LoadAsync<TPrefab>(
        string category, MultiCache<TPrefab> cache, IReadOnlyList<IPrefabKey> keys) where TPrefab : class, IPrefab
    {
        List<IPrefabKey> missing = [.. keys.Where(key => !cache.TryGetPrefab(key, out _))];
        ReportProgress(category, 0, $"Loading {category}...");
        long start = Stopwatch.GetTimestamp();
        await Task.WhenAll(missing.Select(cache.GetPrefabAsync));

        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Log.Information($"[PERF] PrefabCache '{category}' ({missing.Count} items): {time:F0}ms");
        ReportProgress(category, 1, $"{category} ready ({missing.Count})");
    }
}
