using System.Runtime.CompilerServices;
using Ironwake.Achievements;
using Ironwake.Data.Cloud;
using Ironwake.Data.Economy;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Data;

/// <summary>
/// The one saved game of the running program, and all that belongs to it. Whoever changes <see cref="GameModel"/> calls
/// <see cref="SaveGame"/> afterwards. Behind it stand four objects, which <see cref="Initialise"/> makes anew.
/// </summary>
public static class DataProvider
{
    /// <inheritdoc cref="CloudSync.QuitFlushTimeoutMs"/>
    public const int QuitFlushTimeoutMs = CloudSync.QuitFlushTimeoutMs;

    private static SavedGame? _saved;
    private static CloudSync? _cloud;
    private static ShopAccount? _shop;
    private static RemoteSettings? _remote;

    /// <inheritdoc cref="CloudSync.SaveFailed"/>
    public static event Action? SaveFailed;

    /// <inheritdoc cref="CloudSync.ChallengeMayHaveCome"/>
    public static event Action? ChallengeMayHaveCome;

    /// <inheritdoc cref="CloudSync.CloudMerged"/>
    public static event Action<string>? CloudMerged;

    /// <inheritdoc cref="SavedGame.Game"/>
    public static GameModel GameModel => Started(_saved).Game;

    public static SettingsManager SettingsManager { get => Started(field); private set; }

    public static LockedInformation LockedInfo => Started(_saved).LockedInfo;

    /// <summary>False where a battle runs without a player, as in the scenes that show one thing.</summary>
    public static bool IsGameLoaded => _saved is not null;

    /// <inheritdoc cref="CloudSync.IsFirstRunNoLocalSave"/>
    public static bool IsFirstRunNoLocalSave => _cloud is { IsFirstRunNoLocalSave: true };

    /// <summary>Whether the saved game and its backup were damaged, so that a new game has begun. The next save keeps both files.</summary>
    public static bool HasLostSavedGame => Started(_saved).WasLost;

    public static CloudLoadOutcome LastCloudLoadOutcome => Started(_saved).Serializer.LastCloudLoadOutcome;

    /// <inheritdoc cref="Serializer.LastCloudLoadInvalidReason"/>
    public static string? LastCloudLoadInvalidReason => Started(_saved).Serializer.LastCloudLoadInvalidReason;

    /// <inheritdoc cref="ShopAccount.HasOfflineTransactions"/>
    public static bool HasOfflineTransactions => Started(_shop).HasOfflineTransactions;

    /// <inheritdoc cref="ShopAccount.VirtualPurchaseDefinitions"/>
    public static IReadOnlyList<VirtualPurchase> VirtualPurchaseDefinitions
    {
        get => Started(_shop).VirtualPurchaseDefinitions;
        set => Started(_shop).VirtualPurchaseDefinitions = value;
    }

    public static VirtualShopConfig VirtualShopConfig { get => Started(_shop).VirtualShopConfig; set => Started(_shop).VirtualShopConfig = value; }

    public static EcoConfig EcoConfig { get => Started(_shop).EcoConfig; set => Started(_shop).EcoConfig = value; }

    /// <inheritdoc cref="RemoteSettings.PendingNews"/>
    public static NewsItem? PendingNews { get => _remote?.PendingNews; set => Started(_remote).PendingNews = value; }

    /// <inheritdoc cref="RemoteSettings.PvPServerAvailable"/>
    public static bool PvPServerAvailable => _remote is { PvPServerAvailable: true };

    internal static bool UseRemoteShopConfig { get => Started(_remote).UseRemoteShopConfig; set => Started(_remote).UseRemoteShopConfig = value; }

    internal static bool UseRemoteEcoConfig { get => Started(_remote).UseRemoteEcoConfig; set => Started(_remote).UseRemoteEcoConfig = value; }

    internal static bool UseRemotePvPConfig { get => Started(_remote).UseRemotePvPConfig; set => Started(_remote).UseRemotePvPConfig = value; }

    /// <summary>
    /// Loads the saved game from the running host's folder, or begins a new one. The program calls this once, when the
    /// host runs; a test calls it whenever it wants to start the game anew.
    /// </summary>
    /// <param name="saveSuffix">Tells apart the saved games of several players who share the folder.</param>
    public static void Initialise(string? saveSuffix = null)
    {
        StaticData.Initialise();
        AchievementService.Reset();
        _cloud?.Retire();
        _saved = new SavedGame(GameHost.Current, saveSuffix);
        SettingsManager = new SettingsManager(GameModel.Settings, SaveGame);
        _cloud = new CloudSync(_saved);
        _cloud.SaveFailed += () => SaveFailed?.Invoke();
        _cloud.ChallengeMayHaveCome += () => ChallengeMayHaveCome?.Invoke();
        _cloud.CloudMerged += ShowCloudMerge;
        _shop = new ShopAccount(GameModel, SaveGame);
        _remote = new RemoteSettings(GameModel, SettingsManager, _shop, SaveGame);
        _cloud.LogStart();
    }

    /// <inheritdoc cref="CloudSync.TrySaveGame"/>
    public static void SaveGame() => TrySaveGame();

    /// <inheritdoc cref="CloudSync.TrySaveGame"/>
    public static bool TrySaveGame() => Started(_cloud).TrySaveGame();

    /// <summary>Deletes the saved game, so that the next start begins a new one. The running game goes on.</summary>
    public static void Reset() => Started(_saved).Serializer.DeleteSavedGame();

    /// <inheritdoc cref="CloudSync.BackgroundCloudSaveAsync"/>
    public static Task<bool> BackgroundCloudSaveAsync() => Started(_cloud).BackgroundCloudSaveAsync();

    /// <inheritdoc cref="CloudSync.SaveGameUploadNowAsync"/>
    public static Task<bool> SaveGameUploadNowAsync() => Started(_cloud).SaveGameUploadNowAsync();

    /// <inheritdoc cref="CloudSync.RequestSaveGameDebounced"/>
    public static void RequestSaveGameDebounced(float delaySeconds) => Started(_cloud).RequestSaveGameDebounced(delaySeconds);

    /// <inheritdoc cref="CloudSync.FlushCloudSaveIfDirty"/>
    public static Task FlushCloudSaveIfDirty() => Started(_cloud).FlushCloudSaveIfDirty();

    /// <inheritdoc cref="CloudSync.SuppressCloudSaveForAgentAutomation"/>
    public static void SuppressCloudSaveForAgentAutomation(string reason) => Started(_cloud).SuppressCloudSaveForAgentAutomation(reason);

    /// <inheritdoc cref="CloudSync.TryAdoptDiscordLinkFromCloudAsync"/>
    public static Task<bool> TryAdoptDiscordLinkFromCloudAsync() => Started(_cloud).TryAdoptDiscordLinkFromCloudAsync();

    /// <inheritdoc cref="CloudSync.TryFetchIncomingChallengeAsync"/>
    public static Task<bool> TryFetchIncomingChallengeAsync() => Started(_cloud).TryFetchIncomingChallengeAsync();

    public static void LogCloudTraceStats(string tag) => Started(_cloud).LogCloudTraceStats(tag);

    /// <inheritdoc cref="CloudSync.TryAutoCloudLoadForNewDevice"/>
    public static Task<bool> TryAutoCloudLoadForNewDevice() => Started(_cloud).TryAutoCloudLoadForNewDevice();

    /// <inheritdoc cref="CloudSync.TryRecoverFromCloudIfLocalLooksFresh"/>
    public static Task<bool> TryRecoverFromCloudIfLocalLooksFresh() => Started(_cloud).TryRecoverFromCloudIfLocalLooksFresh();

    /// <inheritdoc cref="CloudSync.TryManualCloudRestoreAsync"/>
    public static Task<bool> TryManualCloudRestoreAsync() => Started(_cloud).TryManualCloudRestoreAsync();

    /// <inheritdoc cref="CloudSync.ReleaseBootCloudRecoveryDeferral"/>
    public static void ReleaseBootCloudRecoveryDeferral() => Started(_cloud).ReleaseBootCloudRecoveryDeferral();

    public static async Task<bool> PurchaseCaptain(int index) => (await Purchase(ShopItemKind.Captain, index)).IsOwned;

    public static async Task<bool> PurchaseHeckle(int index) => (await Purchase(ShopItemKind.Heckle, index)).IsOwned;

    public static async Task<bool> PurchaseBodykit(int index) => (await Purchase(ShopItemKind.Bodykit, index)).IsOwned;

    public static async Task<bool> PurchaseVariant(int index) => (await Purchase(ShopItemKind.Variant, index)).IsOwned;

    public static Task<bool> PurchaseCaptainV2(int index) => PurchaseCaptain(index);

    public static Task<bool> PurchaseHeckleV2(int index) => PurchaseHeckle(index);

    public static Task<bool> PurchaseBodykitV2(int index) => PurchaseBodykit(index);

    /// <inheritdoc cref="ShopAccount.Purchase"/>
    public static Task<PurchaseOutcome> Purchase(ShopItemKind kind, int index) => Started(_shop).Purchase(kind, index);

    /// <inheritdoc cref="ShopAccount.PurchaseOffline"/>
    public static PurchaseOutcome PurchaseOffline(ShopItemKind kind, int index) => Started(_shop).PurchaseOffline(kind, index);

    /// <summary>Each request has its own limit, so the replay needs none.</summary>
    public static Task ProcessOfflineTransactionsWithTimeout() => ProcessOfflineTransactions();

    /// <inheritdoc cref="ShopAccount.ProcessOfflineTransactions"/>
    public static Task ProcessOfflineTransactions() => Started(_shop).ProcessOfflineTransactions();

    /// <inheritdoc cref="ShopAccount.RefreshEconomyConfiguration"/>
    public static Task RefreshEconomyConfiguration() => Started(_shop).RefreshEconomyConfiguration();

    public static List<ItemAndAmountSpec> ParseEconomyItems(IEnumerable<ItemQuantity> itemQuantities) => ShopAccount.ParseEconomyItems(itemQuantities);

    /// <inheritdoc cref="ShopAccount.SyncItemsCost"/>
    public static Task SyncItemsCost() => Started(_shop).SyncItemsCost();

    /// <inheritdoc cref="ShopAccount.SyncItemsCostV2"/>
    public static Task SyncItemsCostV2() => Started(_shop).SyncItemsCostV2();

    /// <inheritdoc cref="ShopAccount.SyncHecklesCost"/>
    public static Task SyncHecklesCost() => Started(_shop).SyncHecklesCost();

    /// <inheritdoc cref="RemoteSettings.ApplyRemoteConfig()"/>
    public static Task ApplyRemoteConfig() => Started(_remote).ApplyRemoteConfig();

    /// <inheritdoc cref="RemoteSettings.FetchConfigs"/>
    public static Task FetchConfigs() => Started(_remote).FetchConfigs();

    /// <inheritdoc cref="RemoteSettings.GetConfigValues"/>
    public static void GetConfigValues() => Started(_remote).GetConfigValues();

    /// <inheritdoc cref="RemoteSettings.ExtractLocaleCode"/>
    public static string ExtractLocaleCode(string? language) => RemoteSettings.ExtractLocaleCode(language);

    /// <inheritdoc cref="RemoteSettings.GetPVPVersion"/>
    public static string GetPVPVersion() => Started(_remote).GetPVPVersion();

    /// <inheritdoc cref="RemoteSettings.RefreshPVPServerStatus"/>
    public static bool RefreshPVPServerStatus() => Started(_remote).RefreshPVPServerStatus();

    /// <summary>What the next start would find.</summary>
    internal static GameModel? ReadSavedGame() => Started(_saved).Serializer.LoadGame();

    private static void ShowCloudMerge(string tag)
    {
        if (CloudMerged is null)
            Log.Information($"{tag} UI refresh skipped — ScreensSceneGod not available yet (first-time init will pick correct layout and captain)");
        CloudMerged?.Invoke(tag);
    }

    private static T Started<T>(T? value, [CallerMemberName] string name = "") where T : class =>
        value ?? throw new InvalidOperationException(
            $"DataProvider.{name} is read before the saved game is loaded. Call DataProvider.Initialise first.");
}
