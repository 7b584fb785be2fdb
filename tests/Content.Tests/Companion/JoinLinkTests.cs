using Ironwake.Engine.Tests;
using Ironwake.Integrations.Discord;
using Ironwake.Platform;
using NSubstitute;

namespace Ironwake.Content.Tests.Companion;

public sealed class JoinLinkTests : HostFixture
{
    public JoinLinkTests() => PendingJoinCodeRouter.Clear();

    public override void Dispose()
    {
        PlatformServices.Reset();
        CommandLineBootstrap.Parse([]);
        PendingJoinCodeRouter.Clear();
        base.Dispose();
    }

    [Theory]
    [InlineData("-join|abcd", "LobbyCode ABCD cmdline")]
    [InlineData("--JOIN= ab cd ", "LobbyCode ABCD cmdline")]
    [InlineData("-rankedJoin=abcd1234", "RankedLobbyCode ABCD1234 cmdline")]
    [InlineData("--challengeTarget| Nell ", "OpenChallengeHost Nell cmdline")]
    [InlineData("ironwake://join?code=p%3Aplayer1", "OpenChallengeHost player1 cmdline-uri")]
    [InlineData("IRONWAKE://x?=1&flag&Code=R:abcd&code=wxyz", "RankedLobbyCode ABCD cmdline-uri")]
    [InlineData("https://bot.example/_Discord/join?secret=h:a+b", "HostForChallenger a+b cmdline-uri")]
    [InlineData("-join|abcd||ironwake://join?secret=wxyz|-join|no", "LobbyCode WXYZ cmdline-uri")]
    [InlineData("-join", null)]
    [InlineData("-join| ", null)]
    [InlineData("-join|-rankedJoin|abcd", null)]
    [InlineData("-join|abcdefghi|-join|ab-cd", null)]
    [InlineData("ironwake://join?code=&secret=abcd", null)]
    [InlineData("ironwake://join?code=h:%20", null)]
    [InlineData("ironwake://join?code=p:a%0AError:%1B[2Jb", null)]
    [InlineData("https://elsewhere.example/?code=abcd", null)]
    public void TheLastJoinThatMakesSenseIsPending(string arguments, string? join)
    {
        CommandLineBootstrap.Parse(arguments.Split('|'));

        Assert.Equal(join, PendingJoinCodeRouter.HasPending ? $"{PendingJoinCodeRouter.Kind} {PendingJoinCodeRouter.Payload} {PendingJoinCodeRouter.Source}" : null);
    }

    [Fact]
    public void NamesThatBecomeFilesAreCleaned()
    {
        CommandLineBootstrap.Parse(["-saveSuffix", "beta-2/x", "-authProfile", "alice", "-AuthProfile=../bob"]);

        Assert.Equal(("beta_2_x", "___bob"), (CommandLineBootstrap.SaveSuffix, CommandLineBootstrap.AuthProfile));
    }

    [Theory]
    [InlineData(false, "absoluteURL")]
    [InlineData(true, null)]
    public void TheLaunchLinkComesLastAndABatchJobJoinsNothing(bool isBatchMode, string? source)
    {
        PlatformServices.Activation = Substitute.For<IAppActivation>();
        PlatformServices.Activation.LaunchLink.Returns("ironwake://join?code=wxyz");
        PlatformServices.Activation.IsBatchMode.Returns(isBatchMode);

        CommandLineBootstrap.Parse(["-join", "abcd"]);

        Assert.Equal(source, PendingJoinCodeRouter.Source);
    }

    [Fact]
    public void AJoinLapsesAfterFiveMinutes()
    {
        PendingJoinCodeRouter.TrySetLobbyCode("abcd", "test");
        Host.Clock.SkipRealTime(299);
        Assert.True(PendingJoinCodeRouter.HasPending);

        Host.Clock.SkipRealTime(1);
        Assert.False(PendingJoinCodeRouter.HasPending);
    }
}
