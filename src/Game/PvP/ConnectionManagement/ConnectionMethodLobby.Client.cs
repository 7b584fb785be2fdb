using System.Diagnostics;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Lobbies;

namespace Ironwake.PvP.ConnectionManagement;

// The guest's side: find the relay's code in the lobby, and take a seat there.
public sealed partial class ConnectionMethodLobby
{
    private const int NumOfJoinAttempts = 4;

    /// <summary>It doubles with each attempt.</summary>
    private const int FirstRetryDelayInMs = 500;

    /// <summary>The host is given this long to start listening.</summary>
    private static readonly TimeSpan HeadStart = TimeSpan.FromSeconds(1);

    private string? RemoteJoinCode => facade.CurrentNimbusLobby?.GetValue(LobbyKeys.RelayJoinCode);

    public override async Task SetupClientConnectionAsync()
    {
        CancellationToken ended = facade.UntilEnded;
        AttemptLog log = new();
        bool isRefreshed = await WaitAndRefreshAsync(HeadStart, ended);
        Lobby? lobby = facade.CurrentNimbusLobby;
        string lobbyText = $"LobbyId={lobby?.Id ?? "NULL"}, LobbyCode={lobby?.LobbyCode ?? "NULL"}";
        log.Information($"relay setup start ({lobbyText}, RefreshOk={isRefreshed})");
        SetConnectionPayload();
        if (lobby is null)
            throw new InvalidOperationException($"Trying to start relay while Lobby isn't set (diag={log.Id})");

        (JoinAllocation seat, string joinCode) = await JoinRelayAsync(ChooseJoinCode(log), log, ended);
        ended.ThrowIfCancellationRequested();
        Log.Information(
            $"client: {seat.ConnectionData[0]} {seat.ConnectionData[1]}, host: {seat.HostConnectionData[0]} {seat.HostConnectionData[1]}, client: {seat.AllocationId}");
        await TakeSeatAsync(seat, joinCode, ended);
        log.Information(
            $"relay setup complete ({lobbyText}, RelayCode={joinCode}, AllocationId={seat.AllocationId}, Region={seat.Region}, elapsedMs={log.ElapsedMs})");
    }

    private string ChooseJoinCode(AttemptLog log)
    {
        string codes = $"(Local={localLobby.RelayJoinCode}, Remote={RemoteJoinCode ?? "NOT_FOUND"})";
        log.Information($"relay codes {codes}");
        if (localLobby.RelayJoinCode != RemoteJoinCode)
            log.Warning($"relay code mismatch {codes} - using REMOTE value");
        if (RemoteJoinCode is not [_, ..] joinCode)
        {
            log.Error("SetupClientConnectionAsync - no valid RelayJoinCode available");
            throw new InvalidOperationException($"No valid RelayJoinCode available (diag={log.Id})");
        }

        log.Information($"joining relay with code {joinCode}");
        return joinCode;
    }

    private async Task<(JoinAllocation, string JoinCode)> JoinRelayAsync(string joinCode, AttemptLog log, CancellationToken ended)
    {
        for (int attempt = 1; ; attempt++)
        {
            long start = log.ElapsedMs;
            log.Information($"JoinAllocationAsync attempt {attempt}/{NumOfJoinAttempts} (joinCode={joinCode})");
            try
            {
                JoinAllocation seat = await Relay.Join(joinCode);
                log.Information(
                    $"JoinAllocationAsync succeeded (attempt={attempt}, elapsedMs={log.ElapsedMs - start}, AllocationId={seat.AllocationId}, Region={seat.Region})");
                return (seat, joinCode);
            }
            catch (RelayServiceException exception) when (!ended.IsCancellationRequested)
            {
                string failure = $"(attempt={attempt}/{NumOfJoinAttempts}, elapsedMs={log.ElapsedMs - start}, joinCode={joinCode}, "
                    + $"errorCode={exception.ErrorCode}, reason={exception.Reason}, message={exception.Message})";
                if (exception.ErrorCode != RelayServiceException.JoinCodeNotFound || attempt == NumOfJoinAttempts)
                {
                    log.Error($"JoinAllocationAsync FATAL {failure}");
                    throw;
                }

                int delayInMs = FirstRetryDelayInMs << (attempt - 1);
                log.Warning($"JoinAllocationAsync retryable failure {failure} - retrying in {delayInMs}ms");
                bool isRefreshed = await WaitAndRefreshAsync(TimeSpan.FromMilliseconds(delayInMs), ended);
                log.Information($"retry refresh result (attempt={attempt}, refreshOk={isRefreshed})");
            }

            if (RemoteJoinCode is { } newCode && newCode != joinCode)
            {
                log.Information($"RelayJoinCode changed during retry (old={joinCode}, new={newCode}) - switching code");
                joinCode = newCode;
            }
        }
    }

    private async Task<bool> WaitAndRefreshAsync(TimeSpan delay, CancellationToken ended)
    {
        await GameHost.Current.Delay(delay);
        ended.ThrowIfCancellationRequested();
        bool isRefreshed = await facade.RefreshLobbyDataAsync();
        ended.ThrowIfCancellationRequested();
        return isRefreshed;
    }
}

/// <summary>Marks the log lines of one attempt to connect, and times it.</summary>
internal sealed class AttemptLog
{
    private const int IdLength = 8;

    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();

    public string Id { get; } = Guid.NewGuid().ToString("N")[..IdLength];

    public long ElapsedMs => _stopwatch.ElapsedMilliseconds;

    public void Information(string text) => Log.Information(Mark(text));

    public void Warning(string text) => Log.Warning(Mark(text));

    public void Error(string text) => Log.Error(Mark(text));

    private string Mark(string text) => $"PVP_DIAG[{Id}]: CLIENT {text}";
}
