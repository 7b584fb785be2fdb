using Ironwake.Content.Layouts;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Network;
using Ironwake.Integrations.Discord;
using Ironwake.Online;
using Ironwake.PvP.Matchplay;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests.Matchmaking;

/// <summary>A whole game from its entry scene on, with a player at the controls. Its online battle is an empty scene, which never gets ready.</summary>
public sealed class MenusDevice : GameDevice
{
    private string _told = "";

    public MenusDevice()
    {
        Player = new ScreenDriver(Host);
        Host.Scenes.Register(SceneNames.PvP_BATTLE_SCENE, scene => scene.Create("StandIn"));
    }

    public ScreenDriver Player { get; }

    public TestLine Line { get; private set; } = null!;

    /// <summary>In the hub, with nothing left of an online session.</summary>
    public bool IsHome =>
        ScreensSceneGod.Instance is { OnlineBootstrapAttempted: true } menus && menus.HubScreen.SceneObject.IsActiveInHierarchy
        && SceneNavigator.Destination is null && MatchScreen.Current is null && NetSession.Current is null
        && !Host.Scenes.LoadedScenes.Any(scene => scene.Name.Contains("pvp", StringComparison.OrdinalIgnoreCase));

    public bool IsInBattleScene => Host.Scenes.Active.Name == SceneNames.PvP_BATTLE_SCENE;

    public bool IsConnected => IsInBattleScene && NetSession.Current is { ConnectedClients.Count: 2 } && SynchedServerData.Instance is not null;

    public bool IsConnecting => NetSession.Current is { IsListening: true, IsServer: false, IsConnectedToHost: false };

    public void Start(string server, string playerName)
    {
        (DataProvider.GameModel.PlayerName, DataProvider.GameModel.HasAttemptedTutorial) = (playerName, true);
        OnlineServices.Current = Line = new TestLine(server, Host.Folder);
        Host.Scenes.LoadAsync(GameScenes.First).Forget("The game");
    }

    /// <summary>Lets all answers come, and notes what a message box says before it hides itself.</summary>
    public void Settle()
    {
        for (; Line is { IsBusy: true }; Thread.Sleep(1))
            Host.MainThread.Pump();

        foreach (var box in new[] { ScreensSceneGod.Instance?.MessageBox, LandingSceneGod.Instance?.MessageBox })
        {
            if (box is not { Panel.IsActive: true })
                continue;

            _told += box.Label.Text;
            box.HideMessage();
        }
    }

    /// <summary>What the player was told since the last time.</summary>
    public string TakeMessages()
    {
        Settle();
        (string told, _told) = (_told, "");
        return told;
    }

    public override void Dispose()
    {
        // A request that fails after its game has ended would be logged by a later test's.
        Settle();
        base.Dispose();
        PendingJoinCodeRouter.Clear();
        OnlineServices.Reset();
        Line?.Dispose();
    }
}
