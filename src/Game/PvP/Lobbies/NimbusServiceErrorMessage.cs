namespace Ironwake.PvP.Lobbies;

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
