using Ironwake.Online;

namespace Ironwake.Services;

/// <summary>Ends a request that is the caller's fault, with a reason that they are told. What it had written is undone.</summary>
/// <param name="status">Of HTTP.</param>
/// <param name="code">The service's own code, where it has one.</param>
internal sealed class Refusal(int status, string reason, int? code = null) : Exception(reason)
{
    private const int LongestName = 64;

    public int Status => status;

    public int Code => code ?? status;

    /// <summary>When it makes sense to ask again.</summary>
    public TimeSpan? RetryAfter { get; init; }

    /// <summary>Refuses a malformed request.</summary>
    public static void Unless(bool isSound, string reason)
    {
        if (!isSound)
            throw new Refusal(ErrorCodes.Malformed, reason);
    }

    /// <summary>Refuses a name, key, id or code that is empty, long or holds control characters.</summary>
    public static void UnlessName(string name, string what, int longest = LongestName) =>
        Unless(name.Length > 0 && name.Length <= longest && !name.Any(char.IsControl), $"{what} has 1 to {longest} printable characters.");
}
