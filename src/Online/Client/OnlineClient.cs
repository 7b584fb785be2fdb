using Ironwake.Engine.Storage;

namespace Ironwake.Online.Client;

/// <summary>The online services of one server. It is used from one thread, and gives its answers there.</summary>
public sealed class OnlineClient : IOnlineServices, IDisposable
{
    private readonly Connection _connection;

    /// <param name="folder">Where accounts and the last configuration are kept.</param>
    /// <param name="profile">Tells apart the accounts of several players who share the folder.</param>
    /// <param name="prepareServer">For a server that starts when it is needed: each request waits for this first, on any thread.</param>
    public OnlineClient(ServerAddress server, PersistentFolder folder, string profile = "", Func<Task>? prepareServer = null)
    {
        ClientFiles files = new(folder, server);
        _connection = new Connection(server, prepareServer);
        AccountClient account = new(_connection, files, profile);
        RelayClient relay = new(account, _connection);
        Config = new ConfigurationClient(account, files);
        SignIn = account;
        Lobbies = new LobbyClient(account);
        Relay = relay;
        Latency = relay;
        Economy = new EconomyClient(account);
        Boards = new LeaderboardClient(account);
        Save = new CloudSaveClient(account);
    }

    public ServerAddress Server => _connection.Server;

    /// <summary>Whether a request is under way.</summary>
    public bool IsBusy => _connection.IsBusy;

    public ServicesState State { get; private set; }

    public string ProjectId => "ironwake";

    public string? Environment { get; private set; }

    public bool IsReachable => true;

    public ISignIn SignIn { get; }

    public ILobbies Lobbies { get; }

    public IRelay Relay { get; }

    public IRegionLatency Latency { get; }

    public IRemoteConfig Config { get; }

    public IEconomy Economy { get; }

    public ILeaderboards Boards { get; }

    public ICloudSave Save { get; }

    /// <remarks>Asks the server nothing, so it ends at once.</remarks>
    public Task Initialise(string environment)
    {
        (State, Environment) = (ServicesState.Initialised, environment);
        return Task.CompletedTask;
    }

    public async Task<bool> Probe(TimeSpan limit, Uri? address = null)
    {
        try
        {
            if (address is null)
            {
                await _connection.CheckHealth(limit);
                return true;
            }

            using HttpClient http = new() { Timeout = limit };
            using HttpResponseMessage response = await http.GetAsync(address, HttpCompletionOption.ResponseHeadersRead);
            return response.IsSuccessStatusCode;
        }
        catch (Exception exception) when (exception is RequestFailedException or HttpRequestException or OperationCanceledException)
        {
            return false;
        }
    }

    public void Dispose() => _connection.Dispose();
}
