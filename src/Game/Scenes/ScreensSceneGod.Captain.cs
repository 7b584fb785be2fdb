using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Scenes;

// The scenery behind home screen and hub, and the player's captain in it.
public sealed partial class ScreensSceneGod
{
    private CaptainExo? _charlie;
    private string? _singleCaptainPreviewPrefabName;
    private bool _prefabPreviewRecheckQueued;

    public required SceneObject HomeScreenArt { get; init; }

    /// <summary>The hub's scenery.</summary>
    public required SceneObject EnvironmentArt { get; init; }

    public required DestructionRanker Ranker { get; init; }

    /// <summary>Where the player's captain stands.</summary>
    public required SceneObject ContainerCaptain { get; init; }

    /// <summary>Shows the player's captain in the hub.</summary>
    public required SceneObject CameraOfCharacter { get; init; }

    /// <summary>Shows the captains that are on offer, for screens that have no view of their own.</summary>
    public SceneObject? CameraOfCaptains { get; init; }

    /// <summary>The player's captain, once there is one.</summary>
    public SceneObject? CharacterOfCharlie => _charlie.Exists() ? _charlie.SceneObject : null;

    /// <summary>The template of a captain, or nothing and an error in the log.</summary>
    public static CaptainExo? GetCaptainExoData(IPrefabKey captainKey)
    {
        if (!GameHost.Current.Assets.TryLoad(PrefabFetcher.GetAddress(captainKey), out Template? template))
        {
            Log.Error($"Cannot find prefab at path: {captainKey.PrefabPath}");
            return null;
        }

        CaptainExo? captain = template.Root.GetComponent<CaptainExo>();
        if (captain is null)
            Log.Error($"No CaptainExoData component attached to prefab at path: {captainKey.PrefabPath}");
        return captain;
    }

    /// <summary>Home screen and hub each have their own scenery; that of the current screen is shown.</summary>
    public void SetHubHomeEnvironmentArtVisible(bool isVisible)
    {
        HomeScreenArt.IsActive = isVisible && CurrentScreen == HomeScreen;
        EnvironmentArt.IsActive = isVisible && CurrentScreen != HomeScreen;
        Ranker.SceneObject.IsActive = isVisible;
        if (isVisible)
            Ranker.DisplayRank(Game.LifetimeDestructionScore);
    }

    /// <summary>Builds the player's captain anew. Before the templates are loaded that is left for later.</summary>
    public void ShowCharlieOnMainMenu()
    {
        if (!PrefabCache.IsInitialized)
        {
            Log.Warning("[ScreensSceneGod] PrefabCache not ready yet; deferring captain preview creation.");
            return;
        }

        foreach (CaptainExo earlier in ContainerCaptain.GetComponentsInChildren<CaptainExo>(includeInactive: true))
            earlier.SceneObject.Destroy();

        CaptainExoKey key = Game.PlayerLoadout.CurrentCaptain;
        _charlie = PrefabFactory.Copy(PrefabFactory.GetCaptainExo(key));
        _singleCaptainPreviewPrefabName = key.PrefabName;
        ContainerCaptain.AddChild(_charlie.SceneObject);
        EnableCamerasForOverlay();
    }

    /// <summary>Shows the captain, and builds one only if the player has chosen another since.</summary>
    public void RestoreSingleCaptainPreview()
    {
        if (_charlie.Exists() && Game.PlayerLoadout.CurrentCaptain.PrefabName == _singleCaptainPreviewPrefabName)
            EnableCamerasForOverlay();
        else
            ShowCharlieOnMainMenu();
    }

    /// <param name="keepVisibility">Whether captain and cameras stay as shown or hidden as they are.</param>
    public void RefreshSingleCaptainPreview(bool keepVisibility = true)
    {
        bool showedCharacter = CameraOfCharacter.IsActive;
        bool showedCaptains = CameraOfCaptains is { IsActive: true };
        bool showedCharlie = CharacterOfCharlie?.IsActive ?? showedCharacter;
        ShowCharlieOnMainMenu();
        if (keepVisibility)
            ShowFigures(showedCharacter, showedCaptains, showedCharlie);
    }

    /// <summary>Shows the player's captain and no other.</summary>
    public void EnableCamerasForOverlay() => ShowFigures(character: true, captains: false, charlie: true);

    public void DisableCamerasForOverlay() => ShowFigures(character: false, captains: false, charlie: false);

    private void ShowFigures(bool character, bool captains, bool charlie)
    {
        CameraOfCharacter.IsActive = character;
        CameraOfCaptains?.IsActive = captains;
        CharacterOfCharlie?.IsActive = charlie;
    }

    private void ApplyDefaultObjectVisibility()
    {
        SceneObject.Scene?.Find<AdminPanel>()?.Hide();
        ProcessingPanel.IsActive = false;
    }

    private void QueueCaptainPreviewWarmupForInitialScreen()
    {
        if (_prefabCacheWarmupTask is null || _prefabPreviewRecheckQueued)
            return;

        _prefabPreviewRecheckQueued = true;
        RecheckCaptainPreviewAfterPrefabCacheAsync(_prefabCacheWarmupTask).Forget("Showing the captain");
    }

    private async Task RecheckCaptainPreviewAfterPrefabCacheAsync(Task warmup)
    {
        try
        {
            await warmup;
        }
        catch (Exception exception)
        {
            Log.Warning($"[ScreensSceneGod] Prefab cache warmup failed before first screen preview: {exception.Message}");
            return;
        }
        finally
        {
            _prefabPreviewRecheckQueued = false;
        }

        if (IsRunning && (CurrentScreen == HomeScreen || CurrentScreen == HubScreen))
            RestoreSingleCaptainPreview();
    }
}
