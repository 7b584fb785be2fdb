using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using NSubstitute;
using NSubstitute.ExceptionExtensions;

namespace Ironwake.Content.Tests.Menus;

/// <summary>What is there for other platforms, and that no screen of the desktop uses.</summary>
public sealed class PlatformTests : MenusFixture
{
    [Theory]
    [InlineData(PlayGamesSignInStatus.Success, "code", true, "Cloud profile sign-in completed.")]
    [InlineData(PlayGamesSignInStatus.Success, "refused", false, "Cloud profile sign-in failed.")]
    [InlineData(PlayGamesSignInStatus.Success, " ", false, "Google sign-in failed: empty server token.")]
    [InlineData(PlayGamesSignInStatus.Canceled, "code", false, "Google sign-in ended with status: Canceled")]
    [InlineData(null, "code", false, "Google Play Games did not answer in time.")]
    public void SigningInWithPlayGamesTellsHowItEnded(PlayGamesSignInStatus? answer, string code, bool succeeds, string lastStatus)
    {
        IPlayGames playGames = Substitute.For<IPlayGames>();
        playGames.AuthenticateAsync().Returns(answer is { } status ? Task.FromResult(status) : new TaskCompletionSource<PlayGamesSignInStatus>().Task);
        playGames.RequestServerSideAccessAsync(forceRefreshToken: true).Returns(code);
        IExternalSignIn signIn = Substitute.For<IExternalSignIn>();
        signIn.SignInWithGooglePlayGamesAsync("refused").ThrowsAsync(new AuthenticationException(401, "No."));
        signIn.IsSignedIn.Returns(succeeds);
        List<string> statuses = [];
        bool? result = null;

        Host.TakeMainThread();
        AuthenticateAsync().Forget("Signing in");
        Run(16);

        Assert.Equal((succeeds, lastStatus), (result, statuses[^1]));

        async Task AuthenticateAsync() => result = await new GoogleAuthentication(playGames, signIn).Authenticate(statuses.Add);
    }

    /// <summary>These tell their outcome to nobody but the log, which other people may read.</summary>
    [Fact]
    public async Task TheLogTellsWhatCameOfAGoogleAccountAndHoldsNoToken()
    {
        IPlayGames playGames = Substitute.For<IPlayGames>();
        playGames.AuthenticateAsync().Returns(PlayGamesSignInStatus.Success, PlayGamesSignInStatus.Canceled);
        playGames.LocalUserId.Returns("Nell");
        IExternalSignIn signIn = Substitute.For<IExternalSignIn>();
        signIn.SignInWithGoogleAsync("token 2").ThrowsAsync(new AuthenticationException(401, "Refused."));
        signIn.LinkWithGoogleAsync("token 2").ThrowsAsync(new AuthenticationException(401, "Refused."));
        signIn.LinkWithGoogleAsync("token 3").ThrowsAsync(new RequestFailedException(IExternalSignIn.AccountAlreadyLinked, "Taken."));
        GoogleAuthentication google = new(playGames, signIn);
        List<string> lines = [];
        void Note(LogLine line) => lines.Add(line.Text);

        Log.Written += Note;
        google.InitializePlayGamesLogin();
        await google.LoginGoogle();
        await google.LoginGoogle();
        await google.SignInWithGoogleAsync("token 1");
        await google.SignInWithGoogleAsync("token 2");
        await google.LinkWithGoogleAsync("token 1");
        await google.LinkWithGoogleAsync("token 2");
        await google.LinkWithGoogleAsync("token 3");
        Log.Written -= Note;

        playGames.Received().Activate(logsDebugLines: true);
        string[] expected =
        [
            "Login with Google done. IdToken: Nell", "Unsuccessful login", "SignIn is successful.", "Signing in with Google: ",
            "Link is successful.", "Linking with Google: ", "This user is already linked with another account. Log in instead.",
        ];
        Assert.Equal(expected.Length, lines.Count);
        Assert.All(expected.Zip(lines), pair => Assert.StartsWith(pair.First, pair.Second));
        Assert.DoesNotContain("token", string.Concat(lines));
        Assert.Equal(3, TakeErrors().Length);
    }

    [Fact]
    public async Task TheDesktopHasNoPlayGames() => Assert.False(await new GoogleAuthentication().Authenticate());

    [Theory]
    [InlineData("--verbose -AuthProfile second", "second")]
    [InlineData("-AuthProfile", "012345678901234567890123456789")]
    public void AProfileComesFromTheCommandLineOrTheDevice(string arguments, string profile) =>
        Assert.Equal(profile, LandingSceneGod.GetProfile(arguments.Split(' '), "0123456789012345678901234567890123456789"));

    [Fact]
    public void HelpersFitHideAndRevealTheirObjects()
    {
        Canvas canvas = Host.Scenes.Active.AddCanvas("Canvas");
        RectTransform safe = canvas.AddRect("Safe").SceneObject.AddComponent<SafeAreaUI>().RectTransform;
        SceneObject nowhere = canvas.AddRect("Nowhere").SceneObject;
        nowhere.AddComponent<DisableStageObjectOnMobile>();
        nowhere.AddComponent<DisableStageObjectOnWindows>();
        RectTransform tip = canvas.AddRect("Tip");
        CanvasGroupButton button = canvas.AddIconButton(new CanvasGroupButton(), "Link", "Link");
        button.SceneObject.AddComponent(new ShowOnHover { HoverRect = tip });
        button.Initialise(InterfaceSounds.Of(canvas), button.SceneObject.AddComponent(new OpenLink { LinkString = "https://example.org" }).Open);
        Run(0.1f);
        Assert.Equal((Vector2.Zero, Vector2.One), (safe.AnchorMin, safe.AnchorMax));
        Assert.False(nowhere.IsActive || tip.SceneObject.IsActive);

        Player.Click("Link");

        Assert.True(tip.SceneObject.IsActive);
        Assert.Equal("https://example.org", ((NoWindow)Host.Window).OpenedLink);
    }
}
