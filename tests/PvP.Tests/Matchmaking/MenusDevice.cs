using Ironwake.Engine.Interface.Driving;
using Ironwake.Engine.Network;
using Ironwake.Integrations.Discord;
using Ironwake.PvP.Matchplay;
using Ironwake.PvP.Tests.Sessions;
using Ironwake.Scenes;
using Ironwake.UI.ScreensScene;
using Ironwake.Utils;

namespace Ironwake.PvP.Tests.Matchmaking;

/// <summary>A whole game from its entry scene on, with a player at the controls. Its online battle is an empty scene, which never gets ready.</summary>
public sealed class MenusDevice : OnlineDevice
{
    private string _told = "";

    public MenusDevice()
    {
        Player = new ScreenDriver(Host);
        PendingJoinCodeRouter.Clear();
        Host.Scenes.Register(SceneNames.PvP_BATTLE_SCENE, scene => scene.Create("StandIn"));
    }

    public ScreenDriver Player { get; }

    /// <summary>In the hub, with nothing left of an online session.</summary>
    public bool IsHome =>
        ScreensSceneGod.Instance is { OnlineBootstrapAttempted: true } menus && menus.HubScreen.SceneObject.IsActiveInHierarchy
        && SceneNavigator.Destination is null && MatchScreen.Current is null && NetSession.Current is null
        && !Host.Scenes.LoadedScenes.Any(scene => scene.Name.Contains("pvp", StringComparison.OrdinalIgnoreCase));

    public bool IsInBattleScene => Host.Scenes.Active.Name == SceneNames.PvP_BATTLE_SCENE;

    public bool IsConnected => IsInBattleScene && NetSession.Current is { ConnectedClients.Count: 2 } && SynchedServerData.Instance is not null;

    /// <summary>Also notes what a message box says, before it hides itself.</summary>
    public override void WaitForAnswers()
    {
        base.WaitForAnswers();
        foreach (MessageBox? box in (MessageBox?[])[ScreensSceneGod.Instance?.MessageBox, LandingSceneGod.Instance?.MessageBox])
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
        WaitForAnswers();
        (string told, _told) = (_told, "");
        return told;
    }
}
