using System.Globalization;
using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ApplicationLifecycle;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Lobbies;
using Ironwake.Utils;
using static Ironwake.PvP.Lobbies.LobbyDiagnostics;

namespace Ironwake.PvP;

/// <summary>
/// Drives the way into a lobby. Whatever it is doing ends quietly with the facade's
/// <see cref="LobbyServiceFacade.EndTracking"/>. This file creates lobbies and joins them by code.
/// </summary>
public sealed partial class PvPBootManager
{
    /// <summary>The preference that holds the relay code of the lobby that was joined last.</summary>
    private const string JoinCodeKey = "JOINCODE";

    private const int NumOfCreationAttempts = 11;

    private static readonly TimeSpan CreationRetryDelay = TimeSpan.FromSeconds(1);

    private readonly NameGenerationData _nameGenerationData = new();

    public PvPBootManager(
        LocalLobbyUser localUser, LocalLobby localLobby, LobbyServiceFacade lobbyServiceFacade, ConnectionManager connectionManager,
        AuthenticationServiceFacade authenticationServiceFacade)
    {
        (LocalUser, LocalLobby, LobbyServiceFacade) = (localUser, localLobby, lobbyServiceFacade);
        (ConnectionManager, AuthenticationServiceFacade) = (connectionManager, authenticationServiceFacade);
        NameLocalUser();
        lobbyServiceFacade.OnMatchMakingFailed += OnMatchmakingFailed;
        Instance = this;
    }

    /// <summary>The one that was built last, until its session is torn down.</summary>
    public static PvPBootManager? Instance { get => field?.ConnectionManager.Exists() == true ? field : null; private set; }

    public LocalLobbyUser LocalUser { get; }

    public LocalLobby LocalLobby { get; }

    public LobbyServiceFacade LobbyServiceFacade { get; }

    public ConnectionManager ConnectionManager { get; }

    public AuthenticationServiceFacade AuthenticationServiceFacade { get; }

    /// <summary>The code of the lobby that was last joined by one.</summary>
    public string? JoinCode { get; private set; }

    /// <summary>What the host said of itself, kept until it approves its guest.</summary>
    public ConnectionPayload? PlayerA { get; set; }

    public bool IsLocalUserHost => LocalUser.IsHost;

    private static GameModel Game => DataProvider.GameModel;

    /// <param name="desiredMap">The arena's number.</param>
    /// <returns>None if every attempt has failed, or the player has given up.</returns>
    public async Task<Lobby?> CreateLobby(string desiredMap, bool isPrivate)
    {
        const string Location = "PvPBootManager:CreateLobby";
        CancellationToken ended = LobbyServiceFacade.UntilEnded;
        Record("PVP-PRIV-HOST", Location, "CreateLobby called", new
        {
            desiredMap, isPrivate, platform = PlatformName, appVersion = AppVersion, playerId = PlayerId, cloudProjectId = CloudProjectId,
            nimbusServicesState = ServicesStateName,
        });
        LobbyData data = new()
        {
            [LobbyKeys.GameMap] = new DataEntry(desiredMap, EntryVisibility.Public, LobbyField.String1),
            [LobbyKeys.Score] = new DataEntry(((int)Game.BattleWinScore).ToString(CultureInfo.InvariantCulture), EntryVisibility.Public, LobbyField.Number1),
        };

        Lobby? lobby = null;
        for (int attempt = 0; lobby is null; attempt++)
        {
            if (attempt is > 0 and < NumOfCreationAttempts && !ended.IsCancellationRequested)
                await GameHost.Current.Delay(CreationRetryDelay);
            if (attempt == NumOfCreationAttempts || ended.IsCancellationRequested)
                return null;

            NameLocalUser();
            lobby = await LobbyServiceFacade.TryCreateLobbyAsync(
                _nameGenerationData.GenerateName(), ConnectionManager.MaxConnectedPlayers, isPrivate, LocalUser.GetDataForNimbusServices(), data);
        }

        LocalUser.IsHost = true;
        Enter(lobby);
        Log.Information($"Created lobby '{lobby.Name}' with code '{lobby.LobbyCode}' (ID: {lobby.Id})");
        Log.Information(
            $"PVP_PRIV_DIAG: Lobby created. isPrivate={lobby.IsPrivate}, lobbyCode='{lobby.LobbyCode}', lobbyId='{lobby.Id}', "
            + $"cloudProjectId='{CloudProjectId}', orbisState='{ServicesStateName}', platform='{PlatformName}'");
        Record("PVP-PRIV-HOST", Location, "Lobby created", new
        {
            isPrivate, lobbyIsPrivate = lobby.IsPrivate, lobbyId = lobby.Id, lobbyCode = lobby.LobbyCode, lobbyName = lobby.Name,
            playerId = PlayerId, platform = PlatformName,
        });
        return lobby;
    }

    /// <returns>None if no lobby of that code takes the player, or they have given up.</returns>
    public async Task<Lobby?> JoinLobbyByCode(string? lobbyCode)
    {
        const string Location = "PvPBootManager:JoinLobbyByCode";
        CancellationToken ended = LobbyServiceFacade.UntilEnded;
        if (!await AuthenticationServiceFacade.EnsurePlayerIsAuthorized())
        {
            Log.Warning("PVP: Player not authorized — cannot join lobby");
            return null;
        }

        if (ended.IsCancellationRequested)
            return null;

        string? sanitizedCode = LobbyKeys.NormaliseCode(lobbyCode);
        Record("PVP-PRIV-JOIN", Location, "JoinLobbyByCode called", new
        {
            originalCode = lobbyCode, sanitizedCode, platform = PlatformName, appVersion = AppVersion, playerId = PlayerId,
            cloudProjectId = CloudProjectId, nimbusServicesState = ServicesStateName,
        });
        NameLocalUser();
        if (await LobbyServiceFacade.TryJoinLobbyAsync(lobbyId: "", sanitizedCode) is not { } lobby)
        {
            Log.Information($"PVP: Failed to join lobby with code {sanitizedCode} - Success={false}, Lobby=");
            Record("PVP-PRIV-NOTFOUND", Location, "Join attempt failed (facade returned false/null)", new
            {
                sanitizedCode, success = false, lobbyNull = true, playerId = PlayerId, platform = PlatformName,
            });
            return null;
        }

        Enter(lobby);
        Log.Information($"Joined Lobby {lobby.Name} ({lobby.Id})");
        JoinCode = sanitizedCode;
        Record("PVP-PRIV-JOIN", Location, "Joined lobby", new
        {
            lobbyId = lobby.Id, lobbyCode = lobby.LobbyCode, lobbyName = lobby.Name, playerCount = lobby.Players.Count, playerId = PlayerId, platform = PlatformName,
        });
        if (lobby.GetValue(LobbyKeys.RelayJoinCode) is { } relayCode)
        {
            GameHost.Current.Preferences.Set(JoinCodeKey, relayCode);
            Log.Information($"Cached relay join code: {relayCode}");
        }
        else
        {
            Log.Information("RelayJoinCode not yet in lobby data (host still setting up relay)");
        }

        return lobby;
    }

    /// <summary>The sign-in may have come since the last time.</summary>
    private void NameLocalUser() => (LocalUser.ID, LocalUser.DisplayName) = (PlayerId, Game.PlayerName);

    private void Enter(Lobby lobby)
    {
        NameLocalUser();
        LocalLobby.AddUser(LocalUser);
        LobbyServiceFacade.SetRemoteLobby(lobby);
    }

    /// <summary>Two who are connected need their lobby no longer, and its host deletes it.</summary>
    private void OnMatchmakingFailed(bool wasHost)
    {
        if (ConnectionManager.NetworkManager.ConnectedClients.Count < ConnectionManager.MaxConnectedPlayers && MatchmakingScreens.IsAnyShown)
            MatchmakingScreens.Fail("Unknown", wasHost ? MatchmakingMessages.NetworkError : MatchmakingMessages.LobbyEnded);
    }
}

/// <summary>Makes up the names of lobbies, which no player ever sees.</summary>
public sealed class NameGenerationData
{
    private readonly string[] _firstWordList = ["Happy", "Rich", "Brave", "Cool", "Calm"];
    private readonly string[] _secondWordList = ["Hero", "Elf", "Dwarf", "Ranger", "Warden"];

    public string GenerateName() =>
        $"{RandomGenerator.RandomItem(_firstWordList)} {RandomGenerator.RandomItem(_secondWordList)}{(int)GameHost.Current.Clock.Time}";
}
