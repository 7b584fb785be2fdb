using Ironwake.Integrations.Discord;

namespace Ironwake.Content.Tests.Companion;

public sealed class AccountLinkTests : CompanionFixture
{
    private const string Register = "/api/register-link-code";

    [Fact]
    public void TheCodeGoesToCloudServiceAndClipboardAndTheLinkIsNoticed()
    {
        Bot.Failures[Register] = 1;
        AskForCode();

        string code = DiscordLinkClient.CurrentCode!;
        Assert.Matches("^[A-HJ-NP-Z2-9]{6}$", code);
        Assert.Equal(($"/link {code}", code), (Host.Window.ClipboardText, ReadCloudRecord().PendingLinkCode));
        string registration = $$"""POST {{Register}} application/json {"code":"{{code}}","playerId":"{{PlayerId}}"}""";
        Assert.Equal(["GET /health", registration, registration], Bot.Requests.TakeLast(3));

        Player.Click("OkButton");
        WriteIntoCloudRecord(record => (record.DiscordUserId, record.DiscordUsername) = ("17", "nelson"));
        Until(() => !Player.Shows("DiscordHint"));
        Assert.Equal(("nelson", null), (Game.DiscordUsername, DiscordLinkClient.CurrentCode));
    }

    [Theory]
    [InlineData("/health")]
    [InlineData(Register)]
    public void AServiceThatFailsIsReported(string path)
    {
        Bot.Failures[path] = int.MaxValue;
        AskForCode();

        Assert.True(Player.Sees("Couldn't reach the Discord bot. Wait a moment and try again."));
    }

    [Fact]
    public void APlayerWhoIsSignedOutGetsNoCode()
    {
        StartGame();
        Player.Click("SettingsButton");
        Player.Click("GetCodeButton");

        Assert.True(Player.Sees("Sign in to cloud save first, then try again."));
        Assert.Null(Game.PendingLinkCode);
    }

    [Fact]
    public void WithoutAServiceNothingIsOfferedOrAsked()
    {
        Host.Preferences.Set(DiscordAppConfig.BotBaseUrlKey, "");
        StartOnline();
        Player.Click("SettingsButton");

        Assert.False(Player.Shows("GetCodeButton"));
        Assert.False(Finish(DiscordChallengeApi.SendRequestAsync("a", "b", null)));
    }

    private void AskForCode()
    {
        StartOnline();
        Player.Click("SettingsButton");
        Player.Click("GetCodeButton");
        Until(() => Menus.SettingsScreen.SceneObject.GetComponentInChildren<DiscordLinkControls>()!.Button.Enabled);
    }
}
