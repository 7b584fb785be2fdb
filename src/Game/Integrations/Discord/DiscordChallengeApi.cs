using Ironwake.Engine;
using Ironwake.Online;

namespace Ironwake.Integrations.Discord;

/// <summary>The two requests by which the companion service carries a challenge. Each tells whether it was taken.</summary>
public static class DiscordChallengeApi
{
    private static readonly TimeSpan TimeLimit = TimeSpan.FromSeconds(8);

    public static async Task<bool> SendRequestAsync(string? targetPlayerId, string? challengerPlayerId, string? challengerName) =>
        !string.IsNullOrEmpty(challengerPlayerId)
        && await PostAsync("/api/challenge-request", new ChallengeBody(targetPlayerId, "", NameOf(challengerName), challengerPlayerId));

    /// <summary>Tells a challenger which lobby is hosted for them.</summary>
    /// <param name="challengerName">The name of the player who hosts.</param>
    public static async Task<bool> NotifyTargetAsync(string? targetPlayerId, string? lobbyCode, string? challengerName) =>
        !string.IsNullOrEmpty(lobbyCode)
        && await PostAsync("/api/challenge-invite", new ChallengeBody(targetPlayerId, lobbyCode, NameOf(challengerName), ""));

    private static string NameOf(string? name) => name ?? DiscordTexts.Get("APlayer");

    private static async Task<bool> PostAsync(string path, ChallengeBody body)
    {
        if (string.IsNullOrEmpty(body.TargetPlayerId) || !DiscordAppConfig.HasBot)
            return false;

        try
        {
            WebResult result = await WebRequests.SendAsync(DiscordAppConfig.BotBaseUrl + path, body, TimeLimit);
            if (!result.Ok)
                Log.Warning($"[DiscordJoin] {path} failed: {result.Error}");
            return result.Ok;
        }
        catch (Exception exception)
        {
            Log.Warning($"[DiscordJoin] {path} exception: {exception.Message}");
            return false;
        }
    }

    private sealed record ChallengeBody(string? TargetPlayerId, string LobbyCode, string ChallengerName, string ChallengerPlayerId);
}
