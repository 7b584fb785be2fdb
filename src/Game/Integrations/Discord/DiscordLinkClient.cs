using System.Security.Cryptography;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Integrations.Discord;

/// <summary>
/// Links the saved game to a chat account by a short code. The code goes into the cloud record before it is registered:
/// that it stands there is all the proof that the service has of who asks.
/// </summary>
public static class DiscordLinkClient
{
    public const int CodeLength = 6;
    public const int ExpirySeconds = 300;

    /// <summary>Without what is easily mistaken: I, O, 0 and 1.</summary>
    public const string Alphabet = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    private static readonly TimeSpan RegisterTimeLimit = TimeSpan.FromSeconds(15);
    private static readonly TimeSpan HealthTimeLimit = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan SleepingHealthTimeLimit = TimeSpan.FromSeconds(40);
    private static readonly TimeSpan LongestWakeUp = TimeSpan.FromSeconds(75);
    private static readonly TimeSpan RetryDelay = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan WatchInterval = TimeSpan.FromSeconds(4);

    private static int _watchNumber;
    private static Task<bool>? _wakeInFlight;

    /// <summary>The code that was last made, while it is valid.</summary>
    public static string? CurrentCode =>
        DataProvider.IsGameLoaded && DataProvider.GameModel is { PendingLinkCode: [_, ..] code } game && Now.ToUnixTimeSeconds() < game.LinkCodeExpiry
            ? code
            : null;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    private static string? PlayerId => OnlineServices.IsSignedIn ? OnlineServices.Current.SignIn.PlayerId : null;

    /// <summary>Puts a new code into the game, unsaved. For a game that is linked it succeeds without one.</summary>
    public static Result TryCreateCode()
    {
        if (DiscordLinkStatus.IsLinked)
            return new Result(Ok: true, Code: null, DiscordTexts.Get("AlreadyLinked"));
        if (string.IsNullOrEmpty(PlayerId))
            return Failure("SignInFirst");
        if (!DataProvider.IsGameLoaded)
            return Failure("SaveNotReady");

        string code = RandomNumberGenerator.GetString(Alphabet, CodeLength);
        DataProvider.GameModel.PendingLinkCode = code;
        DataProvider.GameModel.LinkCodeExpiry = Now.ToUnixTimeSeconds() + ExpirySeconds;
        return new Result(Ok: true, code, Message: null);
    }

    /// <summary>Uploads and registers the code, and then watches for the link.</summary>
    public static async Task<Result> PublishCodeAsync()
    {
        if (CurrentCode is not { } code)
            return Failure("SaveNotReady");

        string playerId = PlayerId ?? "";
        if (!await DataProvider.SaveGameUploadNowAsync())
            return Failure("CodeNotSaved");
        if (!await RegisterWithBotAsync(new RegisterBody(code, playerId)))
            return Failure("BotNotReached");

        StartWatch();
        return new Result(Ok: true, code, DiscordTexts.Format("YourCode", code));
    }

    /// <summary>Looks at the cloud record until it has the link or the code is too old. It ends an earlier watch.</summary>
    public static void StartWatch() => WatchAsync(++_watchNumber).Forget("Watching for the link");

    /// <summary>Whether the service is up. Those who ask while it wakes share one wait.</summary>
    public static Task<bool> WakeBotAsync() => _wakeInFlight is { IsCompleted: false } running ? running : _wakeInFlight = WakeBotCoreAsync();

    public static void WarmHost() => WakeBotAsync().Forget("Waking the companion service");

    /// <summary>Forgets a wake-up that a host which has ended will never finish.</summary>
    public static void Reset() => _wakeInFlight = null;

    private static Result Failure(string textKey) => new(Ok: false, Code: null, DiscordTexts.Get(textKey));

    private static async Task<bool> RegisterWithBotAsync(RegisterBody body)
    {
        const string Path = "/api/register-link-code";

        if (!await WakeBotAsync())
            return false;
        if (await RequestSucceededAsync(Path, body, RegisterTimeLimit))
            return true;

        await GameHost.Current.Delay(RetryDelay);
        return await RequestSucceededAsync(Path, body, RegisterTimeLimit);
    }

    private static async Task<bool> WakeBotCoreAsync()
    {
        const string Path = "/health";

        if (!DiscordAppConfig.HostSleepsUntilRequested)
            return DiscordAppConfig.HasBot && await RequestSucceededAsync(Path, body: null, HealthTimeLimit);

        for (DateTimeOffset deadline = Now + LongestWakeUp; Now < deadline; await GameHost.Current.Delay(RetryDelay))
        {
            if (await RequestSucceededAsync(Path, body: null, SleepingHealthTimeLimit))
                return true;
        }

        Log.Warning("[DiscordLink] Bot host did not wake in time.");
        return false;
    }

    private static async Task<bool> RequestSucceededAsync(string path, object? body, TimeSpan timeLimit)
    {
        string address = DiscordAppConfig.BotBaseUrl + path;
        string method = body is null ? "GET" : "POST";
        try
        {
            WebResult result = await WebRequests.SendAsync(address, body, timeLimit);
            if (!result.Ok)
                Log.Warning($"[DiscordLink] {method} {address} failed: {result.Error} ({result.Status})");
            return result.Ok;
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordLink] {method} {address} exception: {exception.Message}");
            return false;
        }
    }

    private static async Task WatchAsync(int number)
    {
        for (DateTimeOffset deadline = Now.AddSeconds(ExpirySeconds); Now < deadline;)
        {
            await GameHost.Current.Delay(WatchInterval);
            if (number != _watchNumber || await HasLinkedAsync())
                return;
        }
    }

    private static async Task<bool> HasLinkedAsync()
    {
        if (DiscordLinkStatus.IsLinked)
        {
            DiscordLinkStatus.RaiseLinked();
            return true;
        }

        try
        {
            return await DataProvider.TryAdoptDiscordLinkFromCloudAsync();
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordLink] Watch failed: {exception.Message}");
            return false;
        }
    }

    /// <param name="Message">For the player.</param>
    public readonly record struct Result(bool Ok, string? Code, string? Message);

    private sealed record RegisterBody(string Code, string PlayerId);
}
