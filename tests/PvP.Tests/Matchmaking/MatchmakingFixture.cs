using System.Runtime.CompilerServices;
using Ironwake.Online;
using Ironwake.PvP.Tests.Sessions;
using Ironwake.Scenes;

namespace Ironwake.PvP.Tests.Matchmaking;

/// <summary>Two whole games in their hubs, with the real services and relay between them.</summary>
public abstract class MatchmakingFixture : OnlineFixture<MenusDevice>
{
    private const float PatienceInS = 60;

    protected MatchmakingFixture()
    {
        OpenHub(Host);
        OpenHub(Guest);
    }

    protected static void Click(Remote<MenusDevice> device, params string[] ids) => device.Do(game => Array.ForEach(ids, game.Player.Click));

    protected static void JoinByCode(Remote<MenusDevice> device, string code)
    {
        if (device.Ask(_ => MatchScreen.Current is null))
            OpenFromHub(device, "PrivateMatchButton");
        Click(device, "JoinTab");
        device.Do(game => game.Player.Type("LobbyCodeInput", code));
        Click(device, "LobbyButton");
    }

    protected static void OpenFromHub(Remote<MenusDevice> device, params string[] ids) => Click(device, ["BattleTab", .. ids]);

    protected static void Search(Remote<MenusDevice> device) => OpenFromHub(device, "BattleButton", "SearchButton");

    protected Remote<MenusDevice> AddThird() => OpenHub(AddPlayer("third"));

    protected void Quit(Remote<MenusDevice> device)
    {
        device.Do(game => game.Host.RequestQuit());
        Until(() => device.Ask(game => game.Host.HasQuit));
        Assert.Empty(device.Close());
    }

    /// <summary>Returns the code that the screen shows.</summary>
    protected string HostPrivately(Remote<MenusDevice> device)
    {
        OpenFromHub(device, "PrivateMatchButton", "LobbyButton");
        Until(() => device.Ask(game => game.Player.Shows("LobbyCode")));
        return device.Ask(game => game.Player.TextOf("LobbyCode"));
    }

    /// <summary>Returns the lobby's code.</summary>
    protected string HostPublicly(Remote<MenusDevice> device)
    {
        Search(device);
        Until(() => device.Ask(_ => MatchmakingScreenController.Instance is { Status: MMStatus.LOOKING_VICTIM }));
        string id = device.Ask(_ => PvPBootManager.Instance!.LocalLobby.LobbyID!);
        Until(() => ListLobbies().Exists(lobby => lobby.Id == id));
        return device.Ask(_ => PvPBootManager.Instance!.LobbyServiceFacade.CurrentNimbusLobby!.LobbyCode!);
    }

    /// <summary>Brings both into the battle's scene, and returns their lobby's code.</summary>
    protected string Meet(Remote<MenusDevice> host, Remote<MenusDevice> guest, bool isPrivate)
    {
        string code = isPrivate ? HostPrivately(host) : HostPublicly(host);
        if (isPrivate)
            JoinByCode(guest, code);
        else
            Search(guest);
        UntilConnected(host, guest);
        return code;
    }

    protected void UntilConnected(Remote<MenusDevice> host, Remote<MenusDevice> guest) =>
        Until(() => host.Ask(game => game.IsConnected) && guest.Ask(game => game.IsConnected));

    protected void UntilTold(Remote<MenusDevice> device, string message)
    {
        string told = "";
        Until(() => (told = device.Ask(game => game.TakeMessages())) != "");
        Assert.Equal(message, told);
    }

    protected void UntilHome(Remote<MenusDevice> device, string message)
    {
        Until(() => device.Ask(game => game.IsHome));
        Assert.Equal(message, device.Ask(game => game.TakeMessages()));

        // A failure is logged as an error. An exception isn't excused.
        Assert.All(device.Ask(game => game.TakeErrors()), error => Assert.DoesNotContain("   at ", error));
    }

    /// <summary>Whether a stranger would find a lobby, or get into the one with this code.</summary>
    protected bool IsALobbyLeft(string? code)
    {
        Run(seconds: 0.5f);
        return Task.Run(async () =>
        {
            ILobbies lobbies = (await Server.SignIn("stranger")).Lobbies;
            Task joining = lobbies.JoinByCode(code ?? "NOCODE", null);
            await Task.WhenAny(joining);
            return joining.Exception?.InnerException is not LobbyServiceException { Reason: LobbyExceptionReason.LobbyNotFound }
                || await lobbies.Query(count: 1, null, null) is not [];
        }).Result;
    }

    protected void Until(Func<bool> isTrue, [CallerArgumentExpression(nameof(isTrue))] string what = "") => WaitUntil(isTrue, PatienceInS, what);

    protected Remote<MenusDevice> OpenHub(Remote<MenusDevice> device)
    {
        Until(() => device.Ask(_ => ScreensSceneGod.Instance!.HubScreen.CanBattleOnline));
        device.Do(_ => ScreensSceneGod.Instance!.GotoHubScreen());
        return device;
    }
}
