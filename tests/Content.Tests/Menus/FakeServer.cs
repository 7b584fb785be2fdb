using Ironwake.Online;
using NSubstitute;

namespace Ironwake.Content.Tests.Menus;

/// <summary>Takes the place of the online services: it signs the player in at once and holds nothing, unless a test says otherwise.</summary>
public sealed class FakeServer
{
    public const string PlayerId = "player-7f3a";

    private bool _isSignedIn;

    public FakeServer()
    {
        Services.IsReachable.Returns(true);
        Services.State.Returns(ServicesState.Initialised);
        Services.Probe(default).ReturnsForAnyArgs(true);
        Services.SignIn.IsSignedIn.Returns(_ => _isSignedIn);
        Services.SignIn.PlayerId.Returns(_ => _isSignedIn ? PlayerId : null);
        Services.SignIn.SignInAnonymously().Returns(_ => SignInAsync());
        Services.Config.Json(default!, default!).ReturnsForAnyArgs(call => call.ArgAt<string>(1));
        Services.Config.Text(default!, default!).ReturnsForAnyArgs(_ => RequiredVersion);
        Services.Config.Flag(default!, default).ReturnsForAnyArgs(_ => TakesBattles);
        Services.Economy.Purchases.Returns([]);
        Services.Save.Load(default!).ReturnsForAnyArgs(_ => new Dictionary<string, string>());
        Services.Boards.Scores(default!).ReturnsForAnyArgs(_ => Scores);
        OnlineServices.Current = Services;
    }

    public IOnlineServices Services { get; } = Substitute.For<IOnlineServices>();

    /// <summary>How the next attempts to sign in go; any after these succeed.</summary>
    public Queue<Func<Task>> SignInAnswers { get; } = [];

    public string RequiredVersion { get; set; } = "";

    public bool TakesBattles { get; set; } = true;

    public List<LeaderboardEntry> Scores { get; } = [];

    private async Task SignInAsync()
    {
        if (SignInAnswers.TryDequeue(out Func<Task>? answer))
            await answer();
        _isSignedIn = true;
    }
}
