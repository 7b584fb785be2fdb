/*
 * Asks the matchmaker for more players while a match has room. BeginBackfilling makes sure there
 * is a ticket and starts BackfillLoop, which runs on its own and in each round either sends local
 * changes or fetches the service's view. AddPlayerToMatch and RemovePlayerFromMatch change only
 * the local ticket and mark it dirty, which leaves the sending to the loop. StopBackfill ends the
 * loop by clearing Backfilling.
 */
using Ironwake.Engine;
using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Matchplay.Server;

/// <summary>Keeps a dedicated server's request for players open until its match is full.</summary>
public sealed class MatchplayBackfiller(IMatchmaker matchmaker, string connection, string queueName, MatchProperties matchProperties, int maxPlayers)
    : IDisposable
{
    private static readonly TimeSpan TicketCheckPeriod = TimeSpan.FromSeconds(1);

    private BackfillTicket _localBackfillTicket = new(matchProperties.BackfillTicketId, matchProperties);
    private bool _localDataDirty;

    public bool Backfilling { get; private set; }

    public int MatchPlayerCount => Match.Players.Count;

    public bool NeedsPlayers => MatchPlayerCount < maxPlayers;

    /// <summary>
    /// Read from the current ticket each time, as the loop may replace the whole ticket.
    /// </summary>
    private MatchProperties Match => _localBackfillTicket.Properties;

    public async Task BeginBackfilling()
    {
        if (Backfilling)
        {
            Log.Information("Already backfilling, no need to start another.");
            return;
        }

        Log.Information($"Starting backfill Server: {MatchPlayerCount}/{maxPlayers}");
        // The match may bring a ticket of its own; one is created only if it has none.
        if (string.IsNullOrEmpty(_localBackfillTicket.Id))
            _localBackfillTicket = _localBackfillTicket with { Id = await matchmaker.CreateBackfillTicket(connection, queueName, Match) };
        // Comes after the ticket and before the loop, which needs both the id and the flag.
        Backfilling = true;
        BackfillLoop().Forget("Backfilling");
    }

    public async Task StopBackfill()
    {
        if (!Backfilling)
        {
            Log.Error("Can't stop backfilling before we start.");
            return;
        }

        // The request needs the id, so that is cleared last; without it the next BeginBackfilling
        // creates a new ticket.
        await matchmaker.DeleteBackfillTicket(_localBackfillTicket.Id!);
        Backfilling = false;
        _localBackfillTicket = _localBackfillTicket with { Id = null };
    }

    public void AddPlayerToMatch(UserData userData)
    {
        if (!Backfilling)
        {
            Log.Warning("Can't add users to the backfill ticket before it's been created");
        }
        else if (GetPlayerById(userData.UserAuthId) is not null)
        {
            Log.Warning($"User: {userData.UserName} - {userData.UserAuthId} already in Match. Igoring add.");
        }
        else
        {
            // The player list and the first team are kept in step, so the match must have at least
            // one team.
            Match.Players.Add(new TicketPlayer(userData.UserAuthId, userData.UserGamePreferences));
            Match.Teams[0].Add(userData.UserAuthId);
            _localDataDirty = true;
        }
    }

    /// <returns>How many players are left.</returns>
    public int RemovePlayerFromMatch(string userId)
    {
        if (GetPlayerById(userId) is { } player)
        {
            Match.Players.Remove(player);
            Match.Teams[0].Remove(userId);
            _localDataDirty = true;
        }
        else
        {
            Log.Warning($"No user by the ID: {userId} in local backfill Data.");
        }

        return MatchPlayerCount;
    }

    public TicketPlayer? GetPlayerById(string userId) => Match.Players.Find(player => player.Id == userId);

    public void Dispose()
    {
        if (Backfilling)
            StopBackfill().Forget("Ending the backfill");
    }

    private async Task BackfillLoop()
    {
        while (Backfilling)
        {
            string id = _localBackfillTicket.Id!;
            if (_localDataDirty)
            {
                // Cleared before the request, so a change made during it sets the flag again and
                // goes out in the next round.
                _localDataDirty = false;
                await matchmaker.UpdateBackfillTicket(id, _localBackfillTicket);
            }
            else if (await matchmaker.ApproveBackfillTicket(id) is var approved && Backfilling && !_localDataDirty)
            {
                // A player who came or went during the request would be lost in the service's copy.
                _localBackfillTicket = approved;
            }

            // With maxPlayers at 10, the tenth player makes NeedsPlayers false, and the stop ends
            // the loop without another delay. Backfilling is checked again because a stop may have
            // come during the request.
            if (Backfilling && !NeedsPlayers)
                await StopBackfill();
            else
                await GameHost.Current.Delay(TicketCheckPeriod);
        }
    }
}
