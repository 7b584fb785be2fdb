namespace Ironwake.Online;

/// <summary>The player can't be signed in, or isn't.</summary>
public sealed class AuthenticationException(int errorCode, string message, Exception? inner = null)
    : RequestFailedException(errorCode, message, inner);
