using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Popups;

namespace Ironwake.PvP.ApplicationLifecycle;

/// <summary>Sees that the player is signed in, and tells the error channel when that fails.</summary>
public sealed class AuthenticationServiceFacade(IPublisher<NimbusServiceErrorMessage> errors)
{
    private static ISignIn SignIn => OnlineServices.Current.SignIn;

    public Task InitializeAndSignInAsync(string environment) => Reporting(async () =>
    {
        await OnlineServices.Current.Initialise(environment);
        if (!SignIn.IsSignedIn)
            await SignIn.SignInAnonymously();
    });

    public async Task SwitchProfileAndReSignInAsync(string profile)
    {
        if (SignIn.IsSignedIn)
            SignIn.SignOut();
        SignIn.SwitchProfile(profile);
        await Reporting(SignIn.SignInAnonymously);
    }

    public void AddActionToSignedInEvent(Action action) => SignIn.SignedIn += action;

    public async Task<bool> EnsurePlayerIsAuthorized()
    {
        try
        {
            if (!SignIn.IsAuthorized)
                await Reporting(SignIn.SignInAnonymously);
            return true;
        }
        catch (AuthenticationException exception)
        {
            Log.Information($"Reason ---> {Describe(exception).Message}");
            return false;
        }
    }

    private static NimbusServiceErrorMessage Describe(Exception exception) =>
        NimbusServiceErrorMessage.Of(PopupTexts.AuthenticationErrorTitle, NimbusServiceErrorMessage.Service.Authentication, exception);

    private async Task Reporting(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception exception)
        {
            errors.Publish(Describe(exception));
            throw;
        }
    }
}
