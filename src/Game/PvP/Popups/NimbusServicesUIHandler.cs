using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.Infrastructure;

namespace Ironwake.PvP.Popups;

/// <summary>Turns failures of the sign-in and of the lobby service into popups.</summary>
public sealed class NimbusServicesUIHandler : SceneComponent, INetworkObject
{
    private IDisposable? _subscription;

    public void Initialize(ISubscriber<NimbusServiceErrorMessage> errors) => _subscription = errors.Subscribe(ServiceErrorHandler);

    public void DestroyNetworkObject() => SceneObject.Destroy();

    protected override void OnDisabled() => _subscription?.Dispose();

    private static void ServiceErrorHandler(NimbusServiceErrorMessage error)
    {
        switch (error.AffectedService)
        {
            case NimbusServiceErrorMessage.Service.Authentication:
                PopupManager.ShowPopupPanel(PopupTexts.AuthenticationErrorTitle, PopupTexts.Get("AuthenticationFailed", PopupTexts.Describe(error.OriginalException)));
                break;
            case NimbusServiceErrorMessage.Service.Lobby:
                HandleLobbyError(error);
                break;
            default:
                PopupManager.ShowPopupPanel(PopupTexts.Get("ServiceError", error.Title), PopupTexts.Describe(error.OriginalException));
                break;
        }
    }

    private static void HandleLobbyError(NimbusServiceErrorMessage error)
    {
        if (error.OriginalException is not LobbyServiceException { Reason: var reason } || GetTitle(reason) is not { } title)
            return;

        if (reason == LobbyExceptionReason.LobbyConflict)
        {
            Log.Error(
                $"Got service error {error.Message} with LobbyConflict. Possible conflict cause: Trying to play with two builds on the same machine. "
                + "Please use command line arg '-AuthProfile someName' to set a different auth profile.\n");
        }

        PopupManager.ShowPopupPanel(PopupTexts.Get(title), PopupTexts.Get($"Lobby/{reason}"));
    }

    /// <summary>None for a reason of which the player isn't told.</summary>
    private static string? GetTitle(LobbyExceptionReason reason) => reason switch
    {
        LobbyExceptionReason.ValidationError => "ValidationError",
        LobbyExceptionReason.LobbyNotFound => "LobbyNotFound",
        LobbyExceptionReason.LobbyConflict or LobbyExceptionReason.LobbyFull or LobbyExceptionReason.NoOpenLobbies => "JoinFailed",
        LobbyExceptionReason.Unauthorised or LobbyExceptionReason.RequestTimeOut => "LobbyRequestFailed",
        _ => null,
    };
}

/// <summary>A failure of an online service that the player is to be told of.</summary>
public readonly record struct NimbusServiceErrorMessage(
    string Title, string Message, NimbusServiceErrorMessage.Service AffectedService, Exception? OriginalException)
{
    public enum Service
    {
        Authentication = 0,
        Lobby = 1,
    }

    public static NimbusServiceErrorMessage Of(string title, Service service, Exception exception) =>
        new(title, $"{exception.Message} ({exception.InnerException?.Message})", service, exception);
}
