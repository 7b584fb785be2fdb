namespace Ironwake.Online;

/// <summary>The reasons for which any request may fail. Those from 400 to 599 are HTTP's own.</summary>
public static class ErrorCodes
{
    /// <summary>The server didn't answer in time, or not at all.</summary>
    public const int Unreachable = 1;

    /// <summary>The server's answer can't be read.</summary>
    public const int Nonsense = 2;

    /// <summary>Whoever answers can't prove to be the server that was named.</summary>
    public const int Untrusted = 3;

    public const int Malformed = 400;
    public const int Unauthorised = 401;
    public const int Forbidden = 403;
    public const int NotFound = 404;
    public const int Conflict = 409;
    public const int TooLarge = 413;
    public const int Unprocessable = 422;
    public const int RateLimited = 429;

    /// <summary>The server can't do its work for now.</summary>
    public const int Unavailable = 503;

    /// <summary>The player has bought the item before.</summary>
    public const int AlreadyOwned = 10201;
}
