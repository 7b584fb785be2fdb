using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>The real services, which a test can hold up. Their latency is what the test says, however slow the machine.</summary>
public sealed class SteadyServices : IOnlineServices, IRegionLatency, IDisposable
{
    private readonly OnlineClient _client;
    private volatile TaskCompletionSource? _hold;

    public SteadyServices(string server, PersistentFolder folder) =>
        _client = new OnlineClient(ServerAddress.Parse(server), folder, prepareServer: () => _hold?.Task ?? Task.CompletedTask);

    /// <summary>Requests wait, and the game goes on.</summary>
    public bool IsHeld
    {
        set
        {
            _hold?.SetResult();
            _hold = value ? new TaskCompletionSource() : null;
        }
    }

    /// <summary>None if no region answers.</summary>
    public int? LatencyInMs { get; set; } = 20;

    public bool IsBusy => _hold is null && _client.IsBusy;

    public ServicesState State => _client.State;

    public string ProjectId => _client.ProjectId;

    public string? Environment => _client.Environment;

    public bool IsReachable => _client.IsReachable;

    public ISignIn SignIn => _client.SignIn;

    public ILobbies Lobbies => _client.Lobbies;

    public IRelay Relay => _client.Relay;

    public IRegionLatency Latency => this;

    public IRemoteConfig Config => _client.Config;

    public IEconomy Economy => _client.Economy;

    public ILeaderboards Boards => _client.Boards;

    public ICloudSave Save => _client.Save;

    public Task Initialise(string environment) => _client.Initialise(environment);

    public Task<bool> Probe(TimeSpan limit, Uri? address = null) => _client.Probe(limit, address);

    public Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null) =>
        Task.FromResult<List<RegionResult>>(LatencyInMs is { } latency ? [new("local", latency)] : []);

    public void Dispose() => _client.Dispose();
}
