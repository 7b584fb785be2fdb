using Ironwake.Engine;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Popups;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.PvP;

/// <summary>The one way home from an online start that breaks off, whoever broke it off and however far it had come.</summary>
public static class MatchmakingExit
{
    private static readonly string[] OnlineScenes =
        [SceneNames.PvP_INITIALIZE_SCENE, SceneNames.PRIVATE_PVP_INITIALIZER_SCENE, SceneNames.PvP_BATTLE_SCENE];

    /// <summary>Before anything is taken down. A battle that is being set up stands for a few frames more, and must book nothing.</summary>
    public static event Action? Leaving;

    /// <summary>Within <see cref="Leave"/>: going offline is then no failure to be reported.</summary>
    internal static bool IsLeaving { get; private set; }

    /// <summary>
    /// Gives up lobby and session, removes both matchmaking screens, and brings the player to the hub with the pending
    /// message, or into a coin battle if that was requested. Menus that are gone are loaded again.
    /// </summary>
    /// <param name="message">In place of the pending one; empty for none.</param>
    public static void Leave(string? message = null)
    {
        if (IsLeaving)
            return;
        if (message is not null)
            MatchmakingScreenController.PendingPostMatchmakingMessage = message;

        IsLeaving = true;
        try
        {
            Leaving?.Invoke();
            ApplicationController.Instance?.ReinitialiseServicesForFLEE();
            SessionObjects.DestroyAll(keepsPopups: PopupManager.IsAnyDisplaying);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "PVP: Ending the session");
        }
        finally
        {
            IsLeaving = false;
        }

        MatchmakingScreens.Close();
        ArenaSelectPanelScreenController.PrivateMatch = false;
        GoHome();
    }

    private static void GoHome()
    {
        MatchmakingScreenController.MatchmakingFailed = !MatchmakingScreenController.CoinBattleRequested;
        if (ScreensSceneGod.Instance is not { } menus || SceneNavigator.IsReplacingScenes)
        {
            SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
            return;
        }

        SceneDirector scenes = GameHost.Current.Scenes;
        scenes.SetActive(menus.SceneObject.Scene!);
        foreach (Scene scene in scenes.LoadedScenes.Where(scene => OnlineScenes.Contains(scene.Name)).ToArray())
        {
            Log.Information($"PVP: OfflineState unloading {scene.Name}");
            scenes.UnloadAsync(scene).Forget($"Unloading {scene.Name}");
        }

        if (MatchmakingScreenController.ArenaSelectPanelReference is { IsGone: false } arenas)
            arenas.ResetBattleButtonState();
        if (MatchmakingScreenController.CoinBattleRequested)
            menus.StartCoinBattleFromMatchmaking();
        else
            menus.ReturnFromFailedMatchmaking();
    }
}
