namespace Ironwake.Online;

/// <summary>A request that the server refused, or that never got an answer.</summary>
public class RequestFailedException(int errorCode, string message, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>One of <see cref="ErrorCodes"/>, or a code of the service that was asked.</summary>
    public int ErrorCode { get; } = errorCode;

    /// <summary>After too many requests: how long the server wants to be left alone.</summary>
    public int RetryAfterSeconds { get; init; }
}
