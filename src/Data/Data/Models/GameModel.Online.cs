using Ironwake.Data.Static;

namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    private const string DefaultQueueName = "iw-1vs1-queue";

    /// <summary>The player's rating in online battles.</summary>
    public float BattleWinScore { get; set => field = Math.Max(0, value); }

    /// <summary>Online victories in a row.</summary>
    public int PvpWinStreak { get; set => field = Math.Max(0, value); }

    /// <summary>What others win for beating the player.</summary>
    public int Bounty { get; set => field = Math.Max(0, value); }

    /// <summary>The arena for online battles.</summary>
    public int GameMap { get; set; }

    public int SelectedPvPLevel { get; set => field = Math.Clamp(value, 0, StaticData.NUM_OF_PvPLEVELS - 1); }

    public string QueueName { get; set; } = DefaultQueueName;

    public string? DiscordUserId { get; set; }

    public string? DiscordUsername { get; set; }

    /// <summary>A code that is to link a Discord account, until the player confirms it there.</summary>
    public string? PendingLinkCode { get; set; }

    /// <summary>In Unix seconds.</summary>
    public long LinkCodeExpiry { get; set; }

    public string? IncomingChallengeLobbyCode { get; set; }

    public string? IncomingChallengeFromDiscordId { get; set; }

    public string? IncomingChallengerName { get; set; }

    public string? IncomingChallengerPlayerId { get; set; }

    /// <summary>In Unix seconds.</summary>
    public long ChallengeExpiry { get; set; }
}
