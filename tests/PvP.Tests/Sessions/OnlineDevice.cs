using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.Online;
using Ironwake.Scenes;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>A whole game with an account at the test's server.</summary>
public class OnlineDevice : GameDevice
{
    public static bool IsInMenus => ScreensSceneGod.IsFullyLoadedForAutoQuit && SceneNavigator.Destination is null;

    public static bool IsHosting => NetSession.Current is { IsServer: true };

    /// <summary>A guest has begun to connect, and has heard no answer yet.</summary>
    public static bool IsKnocking => NetSession.Current is { IsListening: true, IsServer: false, IsConnectedToHost: false };

    public SteadyServices Services { get; private set; } = null!;

    /// <summary>Starts at the entry scene, as a player who has been through the tutorial.</summary>
    public void StartGame(string server, string playerName)
    {
        OnlineServices.Current = Services = new SteadyServices(server, Host.Folder);
        (DataProvider.GameModel.PlayerName, DataProvider.GameModel.HasAttemptedTutorial) = (playerName, true);
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
    }

    /// <summary>The game's time stands still meanwhile, so none of its limits runs out on a slow machine.</summary>
    public virtual void WaitForAnswers()
    {
        while (Services is { IsBusy: true })
        {
            Thread.Sleep(1);
            Host.MainThread.Pump();
        }
    }

    public override void Dispose()
    {
        // A request that fails after its game has ended would be logged by a later test's.
        WaitForAnswers();
        base.Dispose();
        Services?.Dispose();
        OnlineServices.Reset();
    }
}
