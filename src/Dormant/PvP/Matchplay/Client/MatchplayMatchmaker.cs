/*
 * Finds a dedicated server through a matchmaking service. Matchmake opens a ticket, and Poll asks
 * for its status, with a second's pause between requests, until there is a server, a failure or a
 * cancellation; the outcome comes back as a MatchmakingResult. CancelMatchmaking runs beside it
 * and shares the flag, the token source and the ticket with it. If the ticket is known when the
 * cancellation comes, CancelMatchmaking deletes it; otherwise Matchmake does, once it has it.
 */
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.PvP.Matchplay.Shared;

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>Opens a ticket with a matchmaker, and asks after it until a server is found.</summary>
public sealed class MatchplayMatchmaker(IMatchmaker service) : IDisposable
{
    private static readonly TimeSpan GetTicketCooldown = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Made anew for each search, and set before IsMatchmaking, so it isn't null while the flag is
    /// true.
    /// </summary>
    private CancellationTokenSource? _cancellation;
    /// <summary>
    /// Null until the service has answered: that tells a failed creation from a failed poll, and
    /// tells a cancel that there is nothing to delete yet.
    /// </summary>
    private string? _lastUsedTicket;

    public bool IsMatchmaking { get; private set; }

    public async Task<MatchmakingResult> Matchmake(UserData data)
    {
        CancellationToken cancelled = (_cancellation = new CancellationTokenSource()).Token;
        string queueName = DataProvider.GameModel.QueueName;
        Log.Information($"===> QueueName ---> {queueName}");
        (IsMatchmaking, _lastUsedTicket) = (true, null);
        try
        {
            _lastUsedTicket = await service.CreateTicket(
                [new TicketPlayer(data.UserAuthId, data.UserGamePreferences)], new TicketOptions(queueName, new Dictionary<string, string>()));

            // Whoever cancelled didn't know the ticket yet.
            if (cancelled.IsCancellationRequested)
                await service.DeleteTicket(_lastUsedTicket);
            // If the search is already cancelled, Poll returns TicketCancellationError without
            // making a request.
            return await Poll(_lastUsedTicket, cancelled);
        }
        catch (MatchmakerServiceException exception)
        {
            return Failure(_lastUsedTicket is null ? MatchmakerPollingResult.TicketCreationError : MatchmakerPollingResult.TicketRetrievalError, exception.ToString());
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameof(Matchmake));
            return Failure(MatchmakerPollingResult.TicketRetrievalError, exception.ToString());
        }
        finally
        {
            IsMatchmaking = false;
        }
    }

    public async Task CancelMatchmaking()
    {
        if (!IsMatchmaking)
            return;

        // Cleared before the await, so a second cancel, such as the one from Dispose, returns at
        // once and doesn't delete the ticket again.
        IsMatchmaking = false;
        _cancellation!.Cancel();
        if (_lastUsedTicket is null)
            return;

        Log.Information($"Cancelling {_lastUsedTicket}");
        await service.DeleteTicket(_lastUsedTicket);
    }

    public void Dispose() => CancelMatchmaking().Forget("Cancelling the matchmaking");

    /// <summary>
    /// Ip is null and Port is 0, so callers have to look at Result first.
    /// </summary>
    private static MatchmakingResult Failure(MatchmakerPollingResult result, string message) => new(Ip: null, Port: 0, result, message);

    private async Task<MatchmakingResult> Poll(string ticket, CancellationToken cancelled)
    {
        // Cancellation is noticed only here, so the search may first finish a request and the
        // pause after it.
        while (!cancelled.IsCancellationRequested)
        {
            switch (await service.GetTicket(ticket))
            {
                case { Status: AssignmentStatus.Timeout or AssignmentStatus.Failed } failed:
                    return Failure(MatchmakerPollingResult.MatchAssignmentError, $"Ticket: {ticket} - {failed.Status} - {failed.Message}");
                case { Status: AssignmentStatus.Found, Port: { } port } found:
                    return new MatchmakingResult(found.Ip, port, MatchmakerPollingResult.Success, found.Message);
                case { Status: AssignmentStatus.Found } portless:
                    return Failure(MatchmakerPollingResult.MatchAssignmentError, $"Port missing? - \n-{portless.Message}");
                // The break leaves the switch, not the loop, so an undecided ticket is polled
                // again.
                case { } waiting:
                    Log.Information($"Polled Ticket: {ticket} Status: {waiting.Status} ");
                    break;
            }

            await GameHost.Current.Delay(GetTicketCooldown);
        }

        return Failure(MatchmakerPollingResult.TicketCancellationError, "Cancelled Matchmaking");
    }
}

/// <summary>The server that a matchmaker has found, or why it hasn't.</summary>
public sealed record MatchmakingResult(string? Ip, int Port, MatchmakerPollingResult Result, string ResultMessage);

/// <summary>How waiting for a matchmaker has ended.</summary>
public enum MatchmakerPollingResult
{
    Success = 0,
    TicketCreationError = 1,
    TicketCancellationError = 2,
    TicketRetrievalError = 3,
    MatchAssignmentError = 4,
}
