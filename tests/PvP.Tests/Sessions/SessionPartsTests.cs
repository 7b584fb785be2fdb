using System.Text;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Engine;
using Ironwake.Engine.Interface.Driving;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.DynamicPrefabs;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Lobbies;
using Ironwake.PvP.Popups;
using Ironwake.Utils.Orbis;
using NSubstitute;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>The session's small parts, in one game.</summary>
public sealed class SessionPartsTests : IDisposable
{
    private readonly GameDevice _game = new();
    private readonly List<string> _heard = [];

    public SessionPartsTests()
    {
        SessionLayout.AddTo(_game.Host.Scenes.Active);
        ApplicationController.Instance!.InitialiseServices();
    }

    public void Dispose()
    {
        _game.Dispose();
        OnlineServices.Reset();
        Assert.Empty(_game.TakeErrors());
    }

    [Fact]
    public void AChannelChangesItsHandlersOnlyBetweenMessages()
    {
        BufferedMessageChannel<int> channel = new();
        IDisposable? second = null;
        channel.Subscribe(number =>
        {
            second!.Dispose();
            if (number == 1)
                channel.Subscribe(late => _heard.Add($"late {late}"));
        });
        second = channel.Subscribe(number => _heard.Add($"second {number}"));
        channel.Subscribe(_ => _heard.Add("never")).Dispose();

        channel.Publish(1);
        channel.Publish(2);

        Assert.Equal(["late 1", "second 1", "late 2"], _heard);
    }

    [Fact]
    public void TheRunnerCallsAtOnceThenAtItsPeriodAndRefusesALambda()
    {
        UpdateRunner runner = _game.Host.Scenes.Persistent.Find<UpdateRunner>()!;
        runner.Subscribe(Tick, period: 1.5f);
        runner.Subscribe(Tick, period: 0);
        runner.Subscribe(_ => _heard.Add("lambda"), period: 0);
        Assert.Single(_game.TakeErrors());
        Run(seconds: 2);

        runner.Unsubscribe(Tick);
        runner.Subscribe(Tick, period: 9);
        Run(seconds: 2);

        Assert.Equal(["0", "15", "0"], _heard);
    }

    [Fact]
    public void ALobbyTellsOfAMemberWhoIsRemovedAndACooldownRefusesForAWhile()
    {
        LocalLobby lobby = new();
        LocalLobbyUser user = new() { ID = "ann" };
        lobby.AddUser(user);
        lobby.Changed += changed => _heard.Add($"{changed.PlayerCount}");
        lobby.RemoveUser(user);
        user.DisplayName = "Ann";
        Assert.Equal(["0"], _heard);

        RateLimitCooldown cooldown = new(3);
        cooldown.PutOnCooldown();
        Run(seconds: 2);
        Assert.False(cooldown.CanCall);
        Run(seconds: 2);
        Assert.True(cooldown.CanCall);
    }

    [Fact]
    public void PopupsTellWhatIsPublishedAndUseTheirPanelsAgain()
    {
        ScreenDriver player = new(_game.Host);
        ApplicationController session = ApplicationController.Instance!;
        foreach (ConnectStatus status in Enum.GetValues<ConnectStatus>())
            session.ConnectionStatusChannel.Publish(status);
        foreach (LobbyExceptionReason reason in Enum.GetValues<LobbyExceptionReason>())
            session.NimbusServiceErrorChannel.Publish(new("", "", NimbusServiceErrorMessage.Service.Lobby, new LobbyServiceException(reason, "")));
        Assert.Contains("LobbyConflict", Assert.Single(_game.TakeErrors()));

        List<PopupPanel> panels = _game.Host.Scenes.FindAll<PopupPanel>();
        Assert.Equal(14, panels.Count);
        Assert.DoesNotContain(panels, panel => (panel.TitleText.Text + panel.MainText.Text).Contains("Popups/"));
        panels.ForEach(panel => panel.Hide());

        session.ReconnectChannel.Publish(new ReconnectMessage(0, 2));
        session.ReconnectChannel.Publish(new ReconnectMessage(1, 2));
        Assert.EndsWith("Attempt 2/2", Assert.Single(panels, panel => panel.IsDisplaying).MainText.Text);
        session.ReconnectChannel.Publish(new ReconnectMessage(2, 2));

        PopupManager.ShowPopupPanel("Title", "Text", onClick: () => _heard.Add("clicked"));
        player.Click("OkButton");
        Assert.Equal(["clicked"], _heard);
        Assert.False(PopupManager.IsAnyDisplaying);
    }

    [Fact]
    public void TheRegistrysHashDoesNotDependOnTheOrder()
    {
        int HashOf(params string[] guids)
        {
            DynamicPrefabLoadingUtilities.Init(ApplicationController.Instance!.NetworkManager!);
            foreach (string guid in guids)
                DynamicPrefabLoadingUtilities.LoadDynamicPrefab(new AddressableGUID(guid), new Template(guid, () => new SceneObject(guid)));
            return DynamicPrefabLoadingUtilities.HashOfDynamicPrefabGUIDs;
        }

        Assert.NotEqual(HashOf("a"), HashOf("b"));
        Assert.Equal(HashOf("a", "b"), HashOf("b", "a", "b"));
        DynamicPrefabLoadingUtilities.UnloadAndReleaseAllDynamicPrefabs();
        Assert.Equal("""{"reason":1,"guids":["a","b"]}""", DynamicPrefabLoadingUtilities.GenerateDisconnectionPayload());
        Assert.Empty(ApplicationController.Instance!.NetworkManager!.Config.Templates.Keys);
    }

    [Fact]
    public void TheRegistryKnowsWhatIsLoadedAndWhoHasIt()
    {
        AddressableGUID guid = new("a");
        Template prefab = new("a", () => new SceneObject("a"));
        DynamicPrefabLoadingUtilities.Init(ApplicationController.Instance!.NetworkManager!);
        DynamicPrefabLoadingUtilities.LoadDynamicPrefab(guid, prefab);
        DynamicPrefabLoadingUtilities.RecordThatClientHasLoadedAllPrefabs(clientId: 7);

        Assert.True(DynamicPrefabLoadingUtilities.TryGetLoadedStageObjectFromGuid(guid, out Template? found) && found == prefab);
        Assert.Equal(
            (true, false),
            (DynamicPrefabLoadingUtilities.HasClientLoadedPrefab(7, guid.GetHashCode()), DynamicPrefabLoadingUtilities.HasClientLoadedPrefab(8, guid.GetHashCode())));
        Assert.Contains(
            FormattableString.Invariant($"{DynamicPrefabLoadingUtilities.HashOfDynamicPrefabGUIDs}"),
            Encoding.UTF8.GetString(DynamicPrefabLoadingUtilities.GenerateRequestPayload()));

        DynamicPrefabLoadingUtilities.UnloadAndReleasePrefab(guid);
        Assert.Empty(ApplicationController.Instance!.NetworkManager!.Config.Templates.Keys);
        Assert.Equal((true, 1), (DynamicPrefabLoadingUtilities.IsPrefabLoadedOnAllClients(guid), DynamicPrefabLoadingUtilities.LoadedPrefabCount));
    }

    [Fact]
    public async Task AProfileSignsInAnewAndAFailureIsTold()
    {
        ISignIn signIn = (OnlineServices.Current = Substitute.For<IOnlineServices>()).SignIn;
        signIn.IsSignedIn.Returns(true);
        AuthenticationServiceFacade accounts = PvPBootManager.Instance!.AuthenticationServiceFacade;
        accounts.AddActionToSignedInEvent(() => _heard.Add("signed in"));
        signIn.SignedIn += Raise.Event<Action>();

        await accounts.InitializeAndSignInAsync("production");
        await accounts.SwitchProfileAndReSignInAsync("second");
        Received.InOrder(() =>
        {
            OnlineServices.Current.Initialise("production");
            signIn.SignOut();
            signIn.SwitchProfile("second");
            signIn.SignInAnonymously();
        });

        signIn.SignInAnonymously().Returns(Task.FromException(new AuthenticationException(ErrorCodes.Forbidden, "no such player")));
        await Assert.ThrowsAsync<AuthenticationException>(() => accounts.SwitchProfileAndReSignInAsync("third"));
        Assert.Equal(["signed in"], _heard);
        Assert.StartsWith("The server does not allow that.", Assert.Single(_game.Host.Scenes.FindAll<PopupPanel>()).MainText.Text);
    }

    [Fact]
    public void ProfilesAndVolumesAreKeptInThePreferences()
    {
        ProfileManager profiles = new();
        Array.ForEach(["ann", "bob", "cat"], profiles.CreateProfile);
        profiles.DeleteProfile("bob");
        Assert.Equal(["ann", "cat"], new ProfileManager().AvailableProfiles);

        Assert.Equal((0.5f, 0.8f), (ClientPrefs.GetMasterVolume(), ClientPrefs.GetMusicVolume()));
        ClientPrefs.SetMasterVolume(0.25f);
        ClientPrefs.SetMusicVolume(0);
        Assert.Equal((0.25f, 0), (ClientPrefs.GetMasterVolume(), ClientPrefs.GetMusicVolume()));
    }

    [Theory]
    [InlineData(null, "unknown|unknown|AccessToken")]
    [InlineData("opaque", "unknown|unknown|AccessToken")]
    [InlineData("a.no json.c", "unknown|unknown|AccessToken")]
    [InlineData("a.eyJlbnZfaWQiOm51bGwsImVudklkIjoiZSIsInByb2plY3RJZCI6InAifQ.c", "e|p|AccessToken")]
    public void TheSnapshotTellsATokensClaimsAndNeverTheToken(string? token, string summary)
    {
        OnlineServices.Current = Substitute.For<IOnlineServices>();
        OnlineServices.Current.SignIn.AccessToken.Returns(token);
        Assert.Equal(summary, OrbisEnvironmentSnapshot.GetTokenInfoSummarySafe());
    }

    [Fact]
    public void AGuidSurvivesItsHalves()
    {
        Guid id = Guid.Parse("00000001-0002-0003-0400-000000000005");
        Assert.Equal(new NetworkGuid(0x0003_0002_0000_0001, 0x0500_0000_0000_0004), id.ToNetworkGuid());
        Assert.Equal(id, id.ToNetworkGuid().ToGuid());
    }

    private void Tick(float elapsed) => _heard.Add($"{elapsed * 10:F0}");

    private void Run(float seconds)
    {
        for (float end = _game.Host.Clock.Time + seconds; _game.Host.Clock.Time < end;)
            _game.Host.Advance();
    }
}
