using System.Diagnostics;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Diagnostics;
using Ironwake.Engine;
using Ironwake.Utils.Localisation;

namespace Ironwake.Utils.Fetchers.Cache;

// Loading ahead of need: first the hub's captain, then what the menus show, then everything that a battle may need.
// The shop's goods load when the shop opens.
public static partial class PrefabCache
{
    private static readonly LoadStage _hub = new("CreateStagedPreloadAsync");
    private static readonly LoadStage _screens = new("Stage 2 (Screens)");
    private static readonly LoadStage _battle = new("Stage 2 (Battle)");
    private static readonly LoadStage _shop = new("EnsureShopCatalogAsync");

    public static event Action<LoadProgress>? ProgressChanged;

    /// <summary>True once the hub can be shown.</summary>
    public static bool IsInitialized => _hub.IsReady;

    /// <summary>True once all menus can be shown.</summary>
    public static bool IsNavigationReady => _screens.IsReady;

    /// <inheritdoc cref="IsNavigationReady"/>
    public static bool IsFullCatalogLoaded => IsNavigationReady;

    /// <summary>True once a battle can begin.</summary>
    public static bool IsBattleReady => _battle.IsReady;

    /// <inheritdoc cref="IsBattleReady"/>
    public static bool IsBattleTierLoaded => IsBattleReady;

    public static bool IsShopCatalogReady => _shop.IsReady;

    /// <summary>What the player uses is loaded first.</summary>
    private static GameModel? SavedGame => DataProvider.IsGameLoaded ? DataProvider.GameModel : null;

    private static int BattleTotal =>
        StaticPrefabKeys.Projectiles.AllKeys.Count + StaticPrefabKeys.Explosions.AllKeys.Count + StaticPrefabKeys.ShipDeaths.AllKeys.Count;

    /// <summary>Loads the captain of a loadout, by default the saved game's.</summary>
    public static Task CreatePrefabCacheAsync(Loadout? loadout = null) => _hub.EnsureAsync(() => LoadHubAsync(loadout));

    /// <summary>Begins to load what the menus show. <see cref="EnsureAllStagesCompleteAsync"/> waits for it.</summary>
    public static void StartRemainingStages()
    {
        if (!_hub.IsReady)
        {
            Log.Warning("[PrefabCache] StartRemainingStages called but no args — Hub may not have loaded yet.");
            return;
        }

        _screens.EnsureAsync(() =>
        {
            Log.Information("[PrefabCache] Screens stage started (battle deferred until battle entry).");
            return LoadScreensAsync();
        });
    }

    /// <summary>Waits for the stages that were started, and starts none.</summary>
    public static Task EnsureAllStagesCompleteAsync() => _screens.Load ?? _hub.Load ?? Task.CompletedTask;

    /// <summary>Waits until somebody has started the menus' stage and it is done. One that failed starts again.</summary>
    public static async Task EnsureFullCatalogLoadedAsync()
    {
        while (_screens.Load is null)
            await Task.Yield();
        await _screens.EnsureAsync(LoadScreensAsync);
    }

    /// <summary>Loads what a battle needs, if the menus' stage was started before.</summary>
    public static Task EnsureBattleReadyAsync() =>
        _screens.Load is null ? EnsureAllStagesCompleteAsync() : _battle.EnsureAsync(LoadBattleAsync);

    /// <inheritdoc cref="EnsureBattleReadyAsync"/>
    public static Task EnsureMinimalBattleEssentialsLoadedAsync() => EnsureBattleReadyAsync();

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
        try
        {
            await LoadCaptainsAsync(loadout);
        }
        catch (Exception exception)
        {
            Log.Warning($"[PrefabCache] CreateStagedPreloadAsync failed: {exception.Message}");
            Log.Warning("[PrefabCache] Retrying once.");
            await LoadCaptainsAsync(loadout);
        }
    }

    private static async Task LoadCaptainsAsync(Loadout? loadout)
    {
        NoteTiming("CreateStagedPreloadAsync", "preload_started");
        PrefabFetcher.ResetPerfCounters();
        long start = Stopwatch.GetTimestamp();

        IReadOnlyList<CaptainExoKey> captains = ChooseCaptains(loadout);
        int screensTotal = StaticPrefabKeys.Hulls.AllKeys.Count + StaticPrefabKeys.Buildings.AllKeys.Count
            + StaticPrefabKeys.Units.AllKeys.Count + 1;
        int variants = VariantFeatureFlags.VariantsEnabled ? StaticPrefabKeys.Variants.AllKeys.Count : 0;
        Log.Information(
            $"[PrefabCache] Staged preload: Hub={captains.Count}, Screens={screensTotal} "
            + $"(bodykits deferred={StaticPrefabKeys.BodyKits.AllKeys.Count}), Battle={BattleTotal}, Variants={variants}");

        long hubStart = Stopwatch.GetTimestamp();
        await LoadAsync("CaptainExos", Captains, captains);
        long hubMs = MillisecondsSince(hubStart);
        Log.Information($"[PrefabCache] Stage 1 (Hub): {captains.Count} assets, {hubMs}ms");
        NoteTiming("Hub", "hub_ready", $"totalMs={hubMs},count={captains.Count}");

        long totalMs = MillisecondsSince(start);
        PrefabFetcher.LogPerfSummary();
        Log.Information($"[PrefabCache] Hub done ({totalMs}ms). Call StartRemainingStagesAsync() after scene load.");
        NoteTiming("CreateStagedPreloadAsync", "hub_completed", $"totalMs={totalMs}");
    }

    private static IReadOnlyList<CaptainExoKey> ChooseCaptains(Loadout? loadout)
    {
        CaptainExoKey own =
            loadout?.CurrentCaptain ?? SavedGame?.PlayerLoadout.CurrentCaptain ?? StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);
        if (AgentFullTimingFlow.ForceFullCatalogPreload)
        {
            Log.Information(
                $"[PrefabCache] ForceFullCatalogPreload: hub keeps single captain '{own.PrefabName}'; buildings/units use AllKeys at screens.");
            return [own];
        }

        // A new player may yet get a saved game from the cloud, with any captain.
        if (!VariantFeatureFlags.LoadOnlyLoadoutExo || SavedGame is not null && DataProvider.IsFirstRunNoLocalSave)
            return StaticPrefabKeys.CaptainExos.AllKeys;

        Log.Information(
            $"[PrefabCache] LoadOnlyLoadoutExo active. Preloading one captain exo: '{own.PrefabName}' (loadoutProvided={loadout is not null}).");
        return [own];
    }

    private static async Task LoadScreensAsync()
    {
        long start = Stopwatch.GetTimestamp();
        Loadout? loadout = SavedGame?.PlayerLoadout;
        IReadOnlyList<HullKey> hulls = AgentFullTimingFlow.ForceFullCatalogPreload
            ? FindOwned(SavedGame?.UnlockedHulls, selected: null, StaticPrefabKeys.Hulls.AllKeys)
            : [loadout?.Hull ?? StaticPrefabKeys.Hulls.AllKeys[0]];
        IReadOnlyList<BuildingKey> buildings =
            FindOwned(SavedGame?.UnlockedBuildings, loadout?.Buildings.SelectedByCategory.Values, StaticPrefabKeys.Buildings.AllKeys);
        IReadOnlyList<UnitKey> units =
            FindOwned(SavedGame?.UnlockedUnits, loadout?.Units.SelectedByCategory.Values, StaticPrefabKeys.Units.AllKeys);
        await Task.WhenAll(
            LoadAsync("Hulls", Cruisers, hulls),
            LoadAsync("Buildings", Buildings, buildings),
            LoadAsync("Units", Units, units),
            LoadAsync("Drone", Drones, [StaticPrefabKeys.Effects.BuilderDrone]));
        long ms = MillisecondsSince(start);
        Log.Information(
            $"[PrefabCache] Stage 2 (Screens): hulls={hulls.Count}, buildings={buildings.Count}, units={units.Count}, "
            + $"{ms}ms (bodykits deferred={StaticData.Bodykits.Count})");
        string figures =
            $"totalMs={ms},hulls={hulls.Count},buildings={buildings.Count},units={units.Count},bodykitsDeferred={StaticData.Bodykits.Count}";
        NoteTiming("Screens", "navigation_ready", figures);
        AgentFullTimingFlow.Milestone("screens_prefab_ready", figures);
    }

    /// <summary>What the player has unlocked or selected; everything if that is nothing.</summary>
    private static IReadOnlyList<TKey> FindOwned<TKey>(
        IEnumerable<TKey>? unlocked, IEnumerable<IEnumerable<TKey>>? selected, IReadOnlyList<TKey> all)
    {
        List<TKey> owned = [.. (unlocked ?? []).Union((selected ?? []).SelectMany(keys => keys))];
        return owned.Count > 0 ? owned : all;
    }

    private static async Task LoadBattleAsync()
    {
        Log.Information("[PrefabCache] Battle stage lazy-started from EnsureBattleReadyAsync.");
        long start = Stopwatch.GetTimestamp();
        List<IPrefabKey> buildings = CollectMissingKeys(StaticPrefabKeys.Buildings.AllKeys, Buildings);
        List<IPrefabKey> units = CollectMissingKeys(StaticPrefabKeys.Units.AllKeys, Units);
        await Task.WhenAll(
            LoadAsync("Projectiles", Projectiles, StaticPrefabKeys.Projectiles.AllKeys),
            LoadAsync("Explosions", Explosions, StaticPrefabKeys.Explosions.AllKeys),
            LoadAsync("ShipDeaths", ShipDeaths, StaticPrefabKeys.ShipDeaths.AllKeys),
            LoadAsync("BattleBuildings", Buildings, buildings),
            LoadAsync("BattleUnits", Units, units));

        // Without it no variant would change anything.
        DisplayCatalogProvider.EnsureLoaded();
        long ms = MillisecondsSince(start);
        Log.Information($"[PrefabCache] Stage 2 (Battle): {BattleTotal} + buildingsGap={buildings.Count}, unitsGap={units.Count}, {ms}ms");
        NoteTiming("Stage2", "battle_ready", $"totalMs={ms},count={BattleTotal},buildingsGap={buildings.Count},unitsGap={units.Count}");
    }

    private static async Task LoadShopAsync()
    {
        ReportProgress("Shop", 0, "Loading shop catalog...");
        IReadOnlyList<IPrefabKey> variants = [.. StaticPrefabKeys.Variants.AllKeys.Where(PrefabFactory.HasOwnTemplate)];
        await Task.WhenAll(
            LoadAsync("ShopBodykits", Bodykits, StaticPrefabKeys.BodyKits.AllKeys),
            LoadAsync("ShopVariants", Variants, variants, allowsMissing: true));
        ReportProgress("Shop", 1, "Shop catalog ready");
    }

    private static List<IPrefabKey> CollectMissingKeys<TPrefab>(IReadOnlyList<IPrefabKey> keys, MultiCache<TPrefab> cache)
        where TPrefab : class, IPrefab =>
        [.. keys.Where(key => !cache.TryGetPrefab(key, out _))];

    private static async Task LoadAsync<TPrefab>(
        string category, MultiCache<TPrefab> cache, IReadOnlyList<IPrefabKey> keys, bool allowsMissing = false)
        where TPrefab : class, IPrefab
    {
        string name = LocTableCache.GetCommon($"Loading/Categories/{category}", category);
        ReportProgress(category, 0, string.Format(LocTableCache.GetCommon("Loading/Category", "Loading {0}..."), name));
        long start = Stopwatch.GetTimestamp();
        try
        {
            await Task.WhenAll(keys.Select(cache.LoadPrefabAsync));
        }
        catch (Exception) when (allowsMissing)
        {
            // The cache has logged each failure, and holds the rest.
        }

        long ms = MillisecondsSince(start);
        Log.Information($"[PERF] PrefabCache '{category}' ({keys.Count} items): {ms}ms");
        NoteTiming("TimedCategory", $"category_done_{category}", $"elapsedMs={ms},count={keys.Count}");
        ReportProgress(category, 1, string.Format(LocTableCache.GetCommon("Loading/CategoryReady", "{0} ready ({1})"), name, keys.Count));
    }

    private static void NoteTiming(string step, string message, string data = "") =>
        StepTimer.Note(StepTimer.Preloading, $"{nameof(PrefabCache)}.{step}", message, data);

    private static long MillisecondsSince(long timestamp) => (long)Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds;
}
