using System.Numerics;
using Ironwake.Engine;

namespace Ironwake.Data.Models;

public sealed partial class SaveGameModel
{
    /// <summary>Who has no list of taunts in the cloud gets the first ones, this many.</summary>
    private const int NumOfStartingHeckles = Loadout.NumOfHeckles;

    private static DateTimeOffset Now => GameHost.Current.TimeProvider.GetUtcNow();

    /// <summary>
    /// Brings the record into the game so that neither loses progress. Balances follow only a newer record, or a game
    /// that has hardly begun: what was spent here must not come back. The caller saves.
    /// </summary>
    public void SmartMergeToGameModel(GameModel game)
    {
        Log.Information($"[SaveGameModel] SmartMergeToGameModel: Starting smart merge (cloud version: {SaveVersion})...");
        bool isFreshInstall = game.NumOfLevelsCompleted == 0;
        bool isCloudNewer = IsNewerThan(game);
        Log.Information($"  Version: cloud={SaveVersion}, normalized={ValidateCloudSaveVersion()}, setting to current={SaveVersioning.CurrentSaveVersion}");

        game.SaveSequence = Larger(game.SaveSequence, SaveSequence, "Adopted SaveSequence");
        game.LifetimeDestructionScore = Larger(game.LifetimeDestructionScore, LifetimeDestructionScore, "Merged LifetimeDestructionScore");
        game.BattleWinScore = Larger(game.BattleWinScore, BattleWinScore, "Merged BattleWinScore");
        game.Bounty = Larger(game.Bounty, Bounty, "Merged Bounty");
        game.Coins = MergeBalance(game.Coins, Coins, nameof(Coins));
        game.Credits = MergeBalance(game.Credits, Credits, nameof(Credits));
        MergePlayerName(game);

        int numOfItems = MergeVictories(game) + MergeUnlocks(game);
        MergeOwnedItems(game);
        game.AddExo(0);
        if (isFreshInstall && LevelsCompleted is { Count: > 0 })
        {
            Log.Information("  Fresh install detected with cloud progression — applying cloud loadout");
            AssignLoadoutToGameModel(game);
        }

        MergeQuickLoadoutPresetsToGameModel(game, isCloudNewer);
        MergeActiveQuickLoadoutSlot(game, isCloudNewer);
        MergeFlagsAndLinks(game);
        TryApplyIncomingChallengeTo(game);
        CompleteMerge(game);
        game.UpdateSaveTimestamp(Now);
        Log.Information($"[SaveGameModel] SmartMergeToGameModel: Completed. Merged ~{numOfItems} items.");

        long MergeBalance(long local, long cloud, string name)
        {
            if (isFreshInstall || isCloudNewer)
                return Larger(local, cloud, $"Merged {name}", $" (freshInstall={isFreshInstall}, cloudNewer={isCloudNewer})");

            if (cloud != local)
            {
                Log.Information($"  Skipped {name} merge (cloud={cloud}, local={local}, cloudTs={LastSaveTimestamp}, "
                    + $"localTs={game.LastSaveTimestamp}) — local is newer and has spending history");
            }

            return local;
        }
    }

    /// <summary>Pours the whole record into the game, loadouts included, however old it is. The caller saves.</summary>
    public void AssignSaveToGameModel(GameModel game)
    {
        Log.Information($"Assigning save data to GameModel... (original version: {SaveVersion}, normalized: {ValidateCloudSaveVersion()}, "
            + $"will stamp current {SaveVersioning.CurrentSaveVersion} after migrations)");
        game.LifetimeDestructionScore = Larger(game.LifetimeDestructionScore, LifetimeDestructionScore, nameof(LifetimeDestructionScore));
        game.BattleWinScore = Larger(game.BattleWinScore, BattleWinScore, nameof(BattleWinScore));
        game.PvpWinStreak = PvpWinStreak;
        game.TimesLostOnLastLevel = Larger(game.TimesLostOnLastLevel, TimesLostOnLastLevel, "Times lost on last level");
        game.Coins = Larger(game.Coins, Coins, nameof(Coins));
        game.Credits = Larger(game.Credits, Credits, nameof(Credits));
        MergePlayerName(game);

        MergeOwnedItems(game);
        if (PurchasedExos is null)
            game.AddExo(0);
        if (PurchasedHeckles is null && game.PurchasedHeckles.Count < NumOfStartingHeckles)
        {
            for (int heckle = 0; heckle < NumOfStartingHeckles; heckle++)
                game.AddHeckle(heckle);
        }

        MergeVictories(game);
        MergeUnlocks(game);
        AssignLoadoutToGameModel(game);
        MergeQuickLoadoutPresetsToGameModel(game, preferCloudWhenBothFilled: true);
        MergeActiveQuickLoadoutSlot(game, preferCloud: true);
        game.HasAttemptedTutorial |= HasAttemptedTutorial || LevelsCompleted?.ContainsKey(1) == true;
        CompleteMerge(game);
    }

    /// <summary>Hands on a challenge that is still open, and tells whether there was one.</summary>
    public bool TryApplyIncomingChallengeTo(GameModel game)
    {
        string?[] challenger = [IncomingChallengeFromDiscordId, IncomingChallengeLobbyCode, IncomingChallengerPlayerId];
        if (Now.ToUnixTimeSeconds() >= ChallengeExpiry || challenger.All(string.IsNullOrEmpty))
            return false;

        game.IncomingChallengeFromDiscordId = IncomingChallengeFromDiscordId;
        game.IncomingChallengerName = IncomingChallengerName;
        game.IncomingChallengerPlayerId = IncomingChallengerPlayerId;
        game.IncomingChallengeLobbyCode = IncomingChallengeLobbyCode;
        game.ChallengeExpiry = ChallengeExpiry;
        return true;
    }

    /// <summary>By the count of saves, and then by the clock.</summary>
    internal bool IsNewerThan(GameModel game) =>
        (SaveSequence, LastSaveTimestamp).CompareTo((game.SaveSequence, game.LastSaveTimestamp)) > 0;

    private void MergePlayerName(GameModel game)
    {
        if (game.PlayerName != GameModel.DefaultPlayerName || PlayerName is null or "" or GameModel.DefaultPlayerName)
            return;

        game.PlayerName = PlayerName;
        Log.Information($"  Merged PlayerName: {PlayerName}");
    }

    private void MergeFlagsAndLinks(GameModel game)
    {
        game.HasAttemptedTutorial |= HasAttemptedTutorial;
        if (!string.IsNullOrEmpty(LastSeenNewsId))
            game.LastSeenNewsId = LastSeenNewsId;
        if (!string.IsNullOrEmpty(DiscordUserId))
            (game.DiscordUserId, game.DiscordUsername) = (DiscordUserId, DiscordUsername);
        if (!string.IsNullOrEmpty(PendingLinkCode) && LinkCodeExpiry > game.LinkCodeExpiry)
            (game.PendingLinkCode, game.LinkCodeExpiry) = (PendingLinkCode, LinkCodeExpiry);
    }

    private static T Larger<T>(T local, T cloud, string what, string remark = "") where T : IComparisonOperators<T, T, bool>
    {
        if (!(cloud > local))
            return local;

        Log.Information($"  {what}: {cloud}{remark}");
        return cloud;
    }
}
