namespace Ironwake.Online;

/// <summary>A failed request of <see cref="ILobbies"/>.</summary>
public sealed class LobbyServiceException(LobbyExceptionReason reason, string message, Exception? inner = null)
    : RequestFailedException((int)reason, message, inner)
{
    public LobbyExceptionReason Reason { get; } = reason;
}
