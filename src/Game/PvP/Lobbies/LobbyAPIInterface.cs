using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.Utils.Debugging;
using static Ironwake.PvP.Lobbies.LobbyDiagnostics;

namespace Ironwake.PvP.Lobbies;

/// <summary>The calls of the lobby service as the game makes them. Who asks, the service knows from the sign-in.</summary>
public sealed class LobbyAPIInterface
{
    private const int MaxLobbiesToShow = 16;

    private const int MaxDiagnosticLines = 120;

    private static ILobbies Service => OnlineServices.Current.Lobbies;

    /// <returns>None on any failure.</returns>
    public async Task<Lobby?> CreateLobby(string lobbyName, int maxPlayers, bool isPrivate, LobbyData? hostUserData, LobbyData? lobbyData)
    {
        const string Location = "LobbyAPIInterface:CreateLobby";
        try
        {
            Lobby lobby = await Service.Create(lobbyName, maxPlayers, isPrivate, hostUserData, lobbyData);
            Record("PVP-PRIV-API", Location, "Lobby create succeeded", new
            {
                isPrivate, lobbyId = lobby.Id, lobbyCode = lobby.LobbyCode, lobbyIsPrivate = lobby.IsPrivate, lobbyEnvironmentId = lobby.EnvironmentId,
                env = Env, envId = EnvId, envInfo = EnvInfo, lobbyConfig = LobbyConfig, cloudProjectId = CloudProjectId, appId = AppId, orbisState = ServicesStateName,
            });
            Log.Information(
                $"PVP_PRIV_DIAG: CreateLobby succeeded. {EnvironmentText}, isPrivateArg={isPrivate}, lobbyIsPrivate={lobby.IsPrivate}, "
                + $"lobbyId='{lobby.Id}', lobbyCode='{lobby.LobbyCode}', appId='{AppId}', platform='{PlatformName}'");
            return lobby;
        }
        catch (LobbyServiceException exception)
        {
            Record("PVP-PRIV-API", Location, "Lobby create failed (LobbyServiceException)", new
            {
                reason = exception.Reason.ToString(), message = exception.Message, inner = exception.InnerException?.Message,
                playerId = PlayerId, cloudProjectId = CloudProjectId, nimbusServicesState = ServicesStateName,
            });
            Log.Error($"NIMBUS LOBBIES SDK EXCEPTION in CreateLobby:\nReason: {exception.Reason}\nMessage: {exception.Message}");
        }
        catch (Exception exception)
        {
            Log.Information(exception.Message);
        }

        return null;
    }

    public async Task DeleteLobby(string lobbyId)
    {
        try
        {
            await Service.Delete(lobbyId);
        }
        catch (LobbyServiceException exception)
        {
            Log.Information(exception.Message);
        }
    }

    /// <returns>None on any failure.</returns>
    public async Task<Lobby?> JoinLobbyByCode(string? lobbyCode, LobbyData? localUserData)
    {
        if (LobbyKeys.NormaliseCode(lobbyCode) is not [_, ..] code)
        {
            Log.Error($"PVP: JoinLobbyByCode called with empty/invalid code. Original='{lobbyCode}'");
            return null;
        }

        try
        {
            return await Service.JoinByCode(code, localUserData);
        }
        catch (Exception exception)
        {
            if (exception is LobbyServiceException refusal)
                ReportRefusal(refusal, lobbyCode, code);
            else
                Log.Error($"NIMBUS LOBBIES SDK EXCEPTION in JoinLobbyByCode:\nType: {exception.GetType().Name}\nMessage: {exception.Message}\nStack:\n{exception.StackTrace}");

            if (exception.InnerException is { } inner)
                Log.Warning($"PVP: Lobby inner exception: Type={inner.GetType().Name}, Message={inner.Message}");
            return null;
        }
    }

    public Task<Lobby> JoinLobbyById(string lobbyId, LobbyData? localUserData) => Service.JoinById(lobbyId, localUserData);

    public Task<Lobby> QuickJoinLobby(LobbyData? localUserData, IReadOnlyList<LobbyFilter>? filters) => Service.QuickJoin(filters, localUserData);

    public Task<Lobby> ReconnectToLobby(string lobbyId) => Service.Reconnect(lobbyId);

    public async Task RemovePlayerFromLobby(string playerId, string lobbyId)
    {
        try
        {
            await Service.RemovePlayer(lobbyId, playerId);
        }
        catch (LobbyServiceException exception) when (exception.Reason == LobbyExceptionReason.PlayerNotFound)
        {
            // They have left already.
        }
    }

    public Task<List<Lobby>> QueryAllLobbies(IReadOnlyList<LobbyFilter>? filters, IReadOnlyList<LobbyOrder>? orders) =>
        Service.Query(MaxLobbiesToShow, filters, orders);

    /// <returns>No lobby on any failure; and whether that is because the service no longer has it.</returns>
    public async Task<(Lobby? Lobby, bool HasEnded)> GetLobby(string lobbyId)
    {
        try
        {
            return (await Service.Get(lobbyId), false);
        }
        catch (Exception exception)
        {
            return (null, exception is LobbyServiceException { Reason: LobbyExceptionReason.LobbyNotFound });
        }
    }

    public Task<Lobby> UpdateLobby(string lobbyId, LobbyData data, bool shouldLock) => Service.Update(lobbyId, data, isLocked: shouldLock);

    public Task<Lobby> UpdateLobbyWithPrivate(string lobbyId, LobbyData data, bool isPrivate) => Service.Update(lobbyId, data, isPrivate);

    public Task<Lobby> UpdatePlayer(string lobbyId, string playerId, LobbyData data, string? allocationId, string? connectionInfo) =>
        Service.UpdatePlayer(lobbyId, playerId, data, allocationId, connectionInfo);

    public Task SendHeartbeatPing(string lobbyId) => Service.Ping(lobbyId);

    private static void ReportRefusal(LobbyServiceException exception, string? received, string code)
    {
        Record("PVP-PRIV-NOTFOUND", "LobbyAPIInterface:JoinLobbyByCode", "JoinLobbyByCode failed (LobbyServiceException)", new
        {
            originalLobbyCode = received, sanitizedLobbyCode = code, reason = exception.Reason.ToString(), message = exception.Message,
            inner = exception.InnerException?.Message, playerId = PlayerId, cloudProjectId = CloudProjectId, nimbusServicesState = ServicesStateName,
            envInfo = EnvInfo, tokenInfo = TokenInfo, lobbyConfig = LobbyConfig,
        });

        // Not to the clipboard, where the player may hold the very code.
        if (DeviceDebugLog.ExportPvpDiagnostics(DeviceDebugLog.PvpDiagnosticsFileName, MaxDiagnosticLines, copyToClipboard: false) is { } path)
            Log.Information($"PVP_PRIV_DIAG: Exported PVP diagnostics to '{path}'");

        string report = $"PVP: Lobby SDK exception in JoinLobbyByCode: Reason={exception.Reason}, Message={exception.Message}, Code={code}";
        if (exception.Reason == LobbyExceptionReason.LobbyNotFound)
            Log.Information(report);
        else
            Log.Warning(report);
        Log.Information(
            $"PVP_PRIV_DIAG: JoinLobbyByCode LobbyServiceException. reason={exception.Reason}, cloudProjectId='{CloudProjectId}', "
            + $"orbisState='{ServicesStateName}', playerId='{PlayerId}', code='{code}', platform='{PlatformName}'");
    }
}
