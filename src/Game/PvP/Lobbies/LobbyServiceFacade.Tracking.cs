using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.Infrastructure;
using Ironwake.PvP.Popups;
using static Ironwake.PvP.Lobbies.LobbyDiagnostics;

namespace Ironwake.PvP.Lobbies;

// Keeping the joined lobby fresh and alive, and letting go of it.
public sealed partial class LobbyServiceFacade
{
    private const float RefreshPeriodInS = 3;
    private const float HeartbeatPeriodInS = 8;

    private CancellationTokenSource _ending = new();
    private float _heartbeatTime;
    private bool _isTracking;

    /// <summary>The tracked lobby has ended or lost its host. Tracking has ended too. Tells whether the lobby was this player's own.</summary>
    public event Action<bool>? OnMatchMakingFailed;

    /// <summary>
    /// Cancelled by the next <see cref="EndTracking"/>, with which every way of giving up goes. Whatever waits on the road to
    /// a match takes it first, and looks at it after each wait.
    /// </summary>
    public CancellationToken UntilEnded => _ending.Token;

    private string LobbyText =>
        $"lobbyId='{CurrentNimbusLobby?.Id}', lobbyCode='{CurrentNimbusLobby?.LobbyCode}', localLobbyId='{_localLobby.LobbyID}', isHost={_localUser.IsHost}";

    public void BeginTracking()
    {
        if (!_updateRunner.Exists() || _isTracking)
            return;

        Lobby? lobby = CurrentNimbusLobby;
        Record("PVP-PRIV-TRACK", "LobbyServiceFacade:BeginTracking", "BeginTracking called", new
        {
            lobbyId = lobby?.Id, lobbyCode = lobby?.LobbyCode, lobbyEnvironmentId = lobby?.EnvironmentId, localLobbyId = _localLobby.LobbyID,
            isHost = _localUser.IsHost, env = Env, envId = EnvId, envInfo = EnvInfo, lobbyConfig = LobbyConfig,
            cloudProjectId = CloudProjectId, appId = AppId, orbisState = ServicesStateName, hasUpdateRunner = true,
        });
        Log.Information($"PVP_PRIV_DIAG: BeginTracking. {EnvironmentText}, {LobbyText}, appId='{AppId}', platform='{PlatformName}'");

        _isTracking = true;
        _updateRunner.Subscribe(UpdateLobby, RefreshPeriodInS);
        _contentHeartbeat.BeginTracking();
    }

    /// <summary>Keeps the lobby, but neither reads nor pings it: for the time of a battle.</summary>
    public void PauseTracking()
    {
        if (!_isTracking)
            return;

        _isTracking = false;
        _updateRunner.Unsubscribe(UpdateLobby);
        _contentHeartbeat.EndTracking();
    }

    /// <summary>Lets go of the lobby, also of one that is still being created or joined. A host deletes it, a guest leaves it.</summary>
    /// <returns>Ends when the service has answered. It never fails.</returns>
    public Task EndTracking()
    {
        Lobby? lobby = CurrentNimbusLobby;
        Record("PVP-PRIV-TRACK", "LobbyServiceFacade:EndTracking", "EndTracking called", new
        {
            hadNimbusLobby = lobby is not null, lobbyId = lobby?.Id, lobbyCode = lobby?.LobbyCode, lobbyEnvironmentId = lobby?.EnvironmentId,
            localLobbyId = _localLobby.LobbyID, isHost = _localUser.IsHost, env = Env, envId = EnvId, envInfo = EnvInfo, lobbyConfig = LobbyConfig,
            cloudProjectId = CloudProjectId, appId = AppId, orbisState = ServicesStateName, wasTracking = _isTracking,
        });
        Log.Information($"PVP_PRIV_DIAG: EndTracking. {EnvironmentText}, {LobbyText}, wasTracking={_isTracking}, appId='{AppId}', platform='{PlatformName}'");

        Task leaving = Task.CompletedTask;
        if (lobby is not null)
        {
            CurrentNimbusLobby = null;
            leaving = _localUser.IsHost ? DeleteLobbyAsync(lobby.Id) : LeaveLobbyAsync(lobby.Id);
            _localUser.ResetState();
            _localLobby.Reset(_localUser);
        }

        PauseTracking();
        _heartbeatTime = 0;
        CancellationTokenSource ended = _ending;
        _ending = new CancellationTokenSource();
        ended.Cancel();
        return leaving;
    }

    /// <summary>Pings the service whenever enough time has come together, so that the lobby stays listed.</summary>
    public void DoLobbyHeartbeat(float elapsed)
    {
        _heartbeatTime += elapsed;
        if (_heartbeatTime <= HeartbeatPeriodInS)
            return;

        _heartbeatTime -= HeartbeatPeriodInS;
        if (CurrentNimbusLobby is not { } lobby)
            return;

        Log.Information(
            $"PVP_PRIV_DIAG: Heartbeat ping. lobbyId='{lobby.Id}', lobbyCode='{lobby.LobbyCode}', isHost={_localUser.IsHost}, "
            + $"cloudProjectId='{CloudProjectId}', orbisState='{ServicesStateName}', platform='{PlatformName}'");
        Record("PVP-PRIV-HEARTBEAT", "LobbyServiceFacade:DoLobbyHeartbeat", "Heartbeat ping", new
        {
            lobbyId = lobby.Id, lobbyCode = lobby.LobbyCode, isHost = _localUser.IsHost, cloudProjectId = CloudProjectId,
            nimbusServicesState = ServicesStateName, playerId = PlayerId, appId = AppId,
        });
        PingAsync(lobby.Id, _localUser.IsHost).Forget("Pinging the lobby");
    }

    private async Task PingAsync(string lobbyId, bool isHost)
    {
        try
        {
            await _api.SendHeartbeatPing(lobbyId);
        }
        catch (LobbyServiceException exception)
        {
            Log.Warning($"PVP: Heartbeat ping failed: {exception.Message}");
            if (!isHost && exception.Reason != LobbyExceptionReason.LobbyNotFound)
                _errors.Publish(NimbusServiceErrorMessage.Of(PopupTexts.LobbyErrorTitle, NimbusServiceErrorMessage.Service.Lobby, exception));
        }
    }

    private void UpdateLobby(float elapsed) => UpdateLobbyAsync().Forget("Refreshing the lobby");

    private async Task UpdateLobbyAsync()
    {
        if (!RateLimitQuery.CanCall || CurrentNimbusLobby is not { Id: var lobbyId })
            return;

        (Lobby? reply, bool hasEnded) = await _api.GetLobby(lobbyId);
        bool hasLostHost = Apply(reply) && !_localUser.IsHost && !_localLobby.LobbyUsers.Values.Any(user => user.IsHost);
        if (!_isTracking || CurrentNimbusLobby?.Id != lobbyId || !hasEnded && !hasLostHost)
            return;

        bool wasHost = _localUser.IsHost;
        _ = EndTracking();
        OnMatchMakingFailed?.Invoke(wasHost);
    }
}

/// <summary>Sends the service what has changed in the tracked lobby, one push at a time, and lets the host ping it.</summary>
public sealed class JoinedLobbyContentHeartbeat(LocalLobby localLobby, LocalLobbyUser localUser, UpdateRunner updateRunner, LobbyServiceFacade facade)
{
    private const float PeriodInS = 1.5f;

    private bool _isPushing;
    private bool _shouldPushData;

    public void BeginTracking()
    {
        updateRunner.Subscribe(OnUpdate, PeriodInS);
        localLobby.Changed += OnLocalLobbyChanged;
        _shouldPushData = true;
    }

    public void EndTracking()
    {
        _shouldPushData = false;
        updateRunner.Unsubscribe(OnUpdate);
        localLobby.Changed -= OnLocalLobbyChanged;
    }

    private void OnLocalLobbyChanged(LocalLobby lobby)
    {
        _shouldPushData = true;
        if (string.IsNullOrEmpty(lobby.LobbyID))
            EndTracking();
    }

    private void OnUpdate(float elapsed)
    {
        if (_isPushing)
            return;
        if (localUser.IsHost)
            facade.DoLobbyHeartbeat(elapsed);
        if (_shouldPushData)
            PushAsync().Forget("Pushing the lobby's data");
    }

    private async Task PushAsync()
    {
        (_shouldPushData, _isPushing) = (false, true);
        try
        {
            if (localUser.IsHost)
                await facade.UpdateLobbyDataAsync(localLobby.GetDataForNimbusServices());
            await facade.UpdatePlayerDataAsync(localUser.GetDataForNimbusServices());
        }
        finally
        {
            _isPushing = false;
        }
    }
}
