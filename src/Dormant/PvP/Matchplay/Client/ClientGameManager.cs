/*
 * Bundles what one player needs to find and join a dedicated server: the preferences in User, the
 * search in Matchmaker and the connection in NetworkClient. GetMatchAsyncInLobby hands User.Data
 * to the matchmaker and returns the server's address or the reason for failure; connecting is a
 * separate step, through NetworkClient.StartClient. The Manager property ties an instance to its
 * ConnectionManager through a table kept outside both.
 */
using System.Runtime.CompilerServices;
using Ironwake.Engine;
using Ironwake.Online;
using Ironwake.PvP.ConnectionManagement;
using Ironwake.PvP.Matchplay.Shared;
using Ironwake.Scenes;
using Ironwake.Utils;

namespace Ironwake.PvP.Matchplay.Client;

/// <summary>All that a player's device needs on the way to a dedicated server. There must be a network session.</summary>
public sealed class ClientGameManager : IDisposable
{
    /// <param name="matchmaker">Our own answers that it isn't available.</param>
    public ClientGameManager(string profileName = "default", IMatchmaker? matchmaker = null)
    {
        ProfileName = profileName;
        Matchmaker = new MatchplayMatchmaker(matchmaker ?? new NoMatchmaker());
        // Without a sign-in the player goes by a random id, a new one for each manager.
        if (!OnlineServices.Current.SignIn.IsAuthorized)
            User.AuthId = Guid.NewGuid().ToString();
    }

    public event Action<Matchplayer>? MatchPlayerSpawned;

    public event Action<Matchplayer>? MatchPlayerDespawned;

    public MatchplayUser User { get; } = new();

    public MatchplayNetworkClient NetworkClient { get; } = new();

    public MatchplayMatchmaker Matchmaker { get; }

    public string ProfileName { get; }

    public void Disconnect() => NetworkClient.DisconnectClient();

    public Task CancelMatchmaking() => Matchmaker.CancelMatchmaking();

    public void ToMainMenu() => SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);

    public void AddMatchPlayer(Matchplayer player) => MatchPlayerSpawned?.Invoke(player);

    public void RemoveMatchPlayer(Matchplayer player) => MatchPlayerDespawned?.Invoke(player);

    public void SetGameMode(GameMode gameMode) => User.GameModePreferences = gameMode;

    public void SetGameMap(Map map) => User.MapPreferences = map;

    public void SetGameQueue(GameQueue queue) => User.QueuePreference = queue;

    /// <summary>
    /// Set the preferences before this call. The service's failures come back in the result, not as
    /// exceptions.
    /// </summary>
    public Task<MatchmakingResult> GetMatchAsyncInLobby()
    {
        Log.Information($"Beginning Matchmaking with {User}");
        return Matchmaker.Matchmake(User.Data);
    }

    public void Dispose()
    {
        // Neither call shuts the session down: the first stops listening for disconnects, the
        // second starts to cancel a running search and doesn't wait for it.
        NetworkClient.Dispose();
        Matchmaker.Dispose();
    }

    public void ExitGame()
    {
        Dispose();
        GameHost.Current.RequestQuit();
    }
}

public static class ConnectionManagerExtensions
{
    /// <summary>
    /// The table holds its keys weakly, so an entry doesn't keep its connection alive.
    /// </summary>
    private static readonly ConditionalWeakTable<ConnectionManager, ClientGameManager> Managers = [];

    extension(ConnectionManager connection)
    {
        /// <summary>Only the way through a dedicated server has one.</summary>
        public ClientGameManager? Manager
        {
            get
            {
                if (Managers.TryGetValue(connection, out ClientGameManager? manager))
                    return manager;
                Log.Error("CilentGameManger is missing, did you run StartClient()?");
                return null;
            }
            set
            {
                // Add throws on a key that is already there, so the old entry goes first. Setting
                // null only removes it; the old manager isn't disposed.
                Managers.Remove(connection);
                if (value is not null)
                    Managers.Add(connection, value);
            }
        }
    }
}
