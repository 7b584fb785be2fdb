using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>The player's captain, who stands on the quay behind the hub.</summary>
public sealed class HubCaptain : SceneComponent
{
    private CaptainExo? _charlie;
    private string? _singleCaptainPreviewPrefabName;

    /// <summary>Draws whoever stands in <see cref="ContainerCaptain"/>.</summary>
    public required SceneObject CameraOfCharacter { get; init; }

    public required SceneObject ContainerCaptain { get; init; }

    /// <summary>There once the captain has been shown.</summary>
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

    /// <summary>Shows the captain, and builds one only if the player has chosen another since.</summary>
    public void RestoreSingleCaptainPreview()
    {
        CaptainExoKey key = DataProvider.GameModel.PlayerLoadout.CurrentCaptain;
        if (CharacterOfCharlie is null || key.PrefabName != _singleCaptainPreviewPrefabName)
            ShowCharlieOnMainMenu(key);
        CameraOfCharacter.IsActive = true;
    }

    public void Hide() => CameraOfCharacter.IsActive = false;

    private void ShowCharlieOnMainMenu(CaptainExoKey key)
    {
        if (!PrefabCache.IsInitialized)
        {
            Log.Warning("[ScreensSceneGod] PrefabCache not ready yet; deferring captain preview creation.");
            return;
        }

        CharacterOfCharlie?.Destroy();
        _charlie = PrefabFactory.Copy(PrefabFactory.GetCaptainExo(key));
        _singleCaptainPreviewPrefabName = key.PrefabName;
        ContainerCaptain.AddChild(_charlie.SceneObject);
    }
}
