using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.Scenes;

// What the menus take over from the server once the player is signed in.
public sealed partial class ScreensSceneGod
{
    /// <summary>A required version that every version meets.</summary>
    private const string AnyVersion = "EDITOR";

    private static readonly TimeSpan RemoteConfigTimeout = TimeSpan.FromSeconds(5);

    /// <summary>Shown while a saved game is fetched from the cloud.</summary>
    public SceneObject? OnlineBootstrapOverlay { get; init; }

    /// <summary>Whether the server takes online battles; until it has said so, whether it did at the last visit.</summary>
    public bool ServerStatus { get; private set; } = DataProvider.PvPServerAvailable;

    /// <summary>The version that online battles need; nothing until the server has said.</summary>
    public string? RequiredVer { get; private set; }

    public bool IsUpdateRequired => RequiredVer != AnyVersion && GameVersion.IsVersionLessThan(SaveVersioning.ApplicationVersion, RequiredVer);

    private void SetOnlineBootstrapOverlayVisible(bool isVisible)
    {
        if (this.Exists())
            OnlineBootstrapOverlay?.IsActive = isVisible;
    }

    private async Task InitializeOnlineServicesAsync()
    {
        try
        {
            await DataProvider.RefreshEconomyConfiguration();
            Task remoteConfig = DataProvider.ApplyRemoteConfig();
            remoteConfig.Forget("Fetching the remote configuration");
            if (DataProvider.HasOfflineTransactions)
            {
                Log.Information("Processing offline shop purchases and currency changes.");
                await DataProvider.ProcessOfflineTransactionsWithTimeout();
                PlayerInfoPanelController.Instance?.UpdateInfo();
            }

            // Version and server status come with the configuration.
            bool isLate = !await GameHost.Current.EndsWithinAsync(remoteConfig, RemoteConfigTimeout);
            ShowOnlinePlayStatus();
            if (isLate)
                ShowOnlinePlayStatusAfterAsync(remoteConfig).Forget("Showing what a late configuration has changed");

            bool isReachable = OnlineServices.Current.IsReachable;
            IsOnline = isReachable && SignIn.IsSignedIn;
            Log.Information(
                $"[CloudTrace:Lifecycle] InitializeOnlineServicesAsync online-gate: internet={isReachable} signedIn={SignIn.IsSignedIn} "
                + $"_isOnline={IsOnline} isFirstRun={DataProvider.IsFirstRunNoLocalSave}");
            if (IsOnline)
                await RestoreFromCloudAsync();
        }
        catch (Exception exception)
        {
            Log.Error($"[ScreensSceneGod] InitializeOnlineServicesAsync failed: {exception.Message}");
        }

        DiscordChallengeWatcher.Instance?.CheckLocalModel();
        PendingJoinCodeRouter.ConsumeAsync().Forget("Carrying out the pending join");
    }

    private async Task ShowOnlinePlayStatusAfterAsync(Task remoteConfig)
    {
        await remoteConfig;
        ShowOnlinePlayStatus();
    }

    private void ShowOnlinePlayStatus()
    {
        OnlinePlayStatus status = ReadOnlinePlayStatus();
        if (this.Exists())
            HubScreen.ShowOnlineStatus(status);
    }

    private OnlinePlayStatus ReadOnlinePlayStatus()
    {
        RequiredVer = DataProvider.GetPVPVersion();
        Log.Information($"Application Version: {SaveVersioning.ApplicationVersion}");
        Log.Information($"DataProvider Version: {RequiredVer}");
        if (IsUpdateRequired)
        {
            Log.Information("PvP version mismatch, an update will be required to play online.");
            return OnlinePlayStatus.UpdateRequired;
        }

        ServerStatus = DataProvider.RefreshPVPServerStatus();
        Log.Information(ServerStatus ? "PVP Server Available." : "PVP Server Unavailable.");
        return ServerStatus ? OnlinePlayStatus.Available : OnlinePlayStatus.ServerDown;
    }

    private async Task RestoreFromCloudAsync()
    {
        bool isNewDevice = DataProvider.IsFirstRunNoLocalSave;
        Task<bool> restore = isNewDevice ? DataProvider.TryAutoCloudLoadForNewDevice() : DataProvider.TryRecoverFromCloudIfLocalLooksFresh();
        SetOnlineBootstrapOverlayVisible(!restore.IsCompleted);
        if (await restore)
            Log.Information($"[ScreensSceneGod] Cloud save {(isNewDevice ? "restored" : "recovered for fresh-reset local")} - refreshing UI");
    }

    private void RefreshAfterCloudMerge(string tag)
    {
        Log.Information($"{tag} Refreshing HomeScreen layout and captain preview against restored GameModel");
        HomeScreen.RefreshLayoutAfterModelChange();
        HubScreen.Refresh();
        ShopPanelScreen.RefreshOwnership();
        HandlePlayerPrefs().Forget("Publishing the name that the cloud has brought");

        if (GameHost.Current.Scenes.FindLoaded(SceneNames.MAP_SCENE)?.Find<MapSceneGod>(includeInactive: true) is { } map)
        {
            Log.Information($"{tag} Refreshing MapSceneGod level data against restored GameModel");
            map.RefreshAfterModelChangeAsync().Forget("Refreshing the map");
        }

        Log.Information($"{tag} Reloading preloaded LoadoutScene against restored GameModel");
        Overlays.ReloadLoadoutPreloadAsync().Forget("Reloading the loadout");
    }
}
