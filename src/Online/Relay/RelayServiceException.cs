namespace Ironwake.Online;

/// <summary>A failed request of <see cref="IRelay"/>.</summary>
public sealed class RelayServiceException(int errorCode, string message, Exception? inner = null)
    : RequestFailedException(errorCode, message, inner)
{
    /// <summary>The error code of a join code that is unknown, or not the caller's to use.</summary>
    public const int JoinCodeNotFound = 15009;

    /// <summary>The error code in a word, for the log.</summary>
    public string Reason => ErrorCode switch
    {
        JoinCodeNotFound => nameof(JoinCodeNotFound),
        ErrorCodes.Unreachable => nameof(ErrorCodes.Unreachable),
        ErrorCodes.Nonsense => nameof(ErrorCodes.Nonsense),
        _ => ((System.Net.HttpStatusCode)ErrorCode).ToString(),
    };
}
