/*
 * Brings up session popups by publishing the messages behind them, without a real connection or
 * sign-in having to fail. Each screen first awaits OpenAsync, which goes to the hub, adds the
 * session layout and initialises the controller's services. It then publishes one message on a
 * channel of the controller it gets back.
 */
using Ironwake.Content.Layouts.Screens;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Popups;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The popups of an online session.</summary>
internal sealed class SessionScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Screen("Session/Refused", async stage => (await OpenAsync(stage)).ConnectionStatusChannel.Publish(ConnectStatus.IncompatibleBuildType)),
        Screen("Session/SignedInElsewhere", async stage => (await OpenAsync(stage)).ConnectionStatusChannel.Publish(ConnectStatus.LoggedInAgain)),
        Screen("Session/SignInFailed", async stage => (await OpenAsync(stage)).NimbusServiceErrorChannel.Publish(NimbusServiceErrorMessage.Of(
            "", NimbusServiceErrorMessage.Service.Authentication, new AuthenticationException(ErrorCodes.Unauthorised, "The server doesn't know this account.")))),
        Screen("Session/Reconnecting", async stage => (await OpenAsync(stage)).ReconnectChannel.Publish(new ReconnectMessage(0, 2))),
    ];

    private static async Task<ApplicationController> OpenAsync(GalleryStage stage)
    {
        (await stage.OpenMenusAsync()).GotoHubScreen();
        SessionLayout.AddTo(GameHost.Current.Scenes.Active);
        // Instance is read as non-null from here on, so the layout has to be in the active scene
        // first.
        ApplicationController.Instance!.InitialiseServices();
        return ApplicationController.Instance;
    }
}
