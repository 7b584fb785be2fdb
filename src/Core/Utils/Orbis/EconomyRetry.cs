using Ironwake.Engine;

namespace Ironwake.Utils.Orbis;

/// <summary>Asks again when the server has had too many requests.</summary>
public static class EconomyRetry
{
    private const int LongestWaitInS = 60;
    private const int BracketInS = 10;

    /// <summary>Waits and calls once more. Gives the default if the wait is too long, is cancelled, or the call fails.</summary>
    public static async Task<T?> RetryEconomyFunction<T>(
        Func<Task<T>> functionToRetry, int retryAfterSeconds, CancellationToken cancellationToken = default)
    {
        if (retryAfterSeconds > LongestWaitInS)
        {
            Log.Information("Economy returned a rate limit exception with an extended Retry After time "
                + $"of {retryAfterSeconds} seconds. Suggest manually retrying at a later time.");
            return default;
        }

        Log.Information($"Economy returned a rate limit exception. Retrying after {retryAfterSeconds} seconds");
        try
        {
            await GameHost.Current.Delay(TimeSpan.FromSeconds(retryAfterSeconds), cancellationToken);
            T result = await functionToRetry();
            cancellationToken.ThrowIfCancellationRequested();
            Log.Information("Economy retry successfully completed");
            return result;
        }
        catch (OperationCanceledException)
        {
            return default;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Economy retry");
            return default;
        }
    }

    /// <summary>The time since then as a bracket of ten seconds.</summary>
    public static string GetElapsedTimeRange(DateTimeOffset startTime)
    {
        double seconds = (GameHost.Current.TimeProvider.GetUtcNow() - startTime).TotalSeconds;
        long from = (long)(seconds / BracketInS) * BracketInS;
        return seconds < 0 ? "N/A" : $"[{from}, {from + BracketInS}) seconds";
    }
}
