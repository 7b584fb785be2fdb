using Ironwake.Engine.Network;
using Ironwake.Engine.Storage;
using Ironwake.Online;
using Ironwake.Online.Client;

namespace Ironwake.PvP.Tests.Matchmaking;

/// <summary>One game's way to the real services, which a test can hold up or cut. Its latency is what the test says, however slow the machine.</summary>
public sealed class TestLine : IOnlineServices, IRelay, IRegionLatency, IDisposable
{
    private readonly OnlineClient _client;
    private volatile TaskCompletionSource? _hold;
    private volatile bool _isCut;

    public TestLine(string server, PersistentFolder folder) => _client = new OnlineClient(ServerAddress.Parse(server), folder, prepareServer: () =>
        _isCut ? throw new RequestFailedException(ErrorCodes.Unreachable, "The line is cut.") : _hold?.Task ?? Task.CompletedTask);

    public bool IsCut { get => _isCut; set => _isCut = value; }

    /// <summary>Requests wait, and the game goes on.</summary>
    public bool IsHeld
    {
        set
        {
            _hold?.SetResult();
            _hold = value ? new TaskCompletionSource() : null;
        }
    }

    public int LatencyInMs { get; set; } = 20;

    public bool IsBusy => _hold is null && _client.IsBusy;

    public ServicesState State => _client.State;

    public string ProjectId => _client.ProjectId;

    public string? Environment => _client.Environment;

    public bool IsReachable => _client.IsReachable;

    public ISignIn SignIn => _client.SignIn;

    public ILobbies Lobbies => _client.Lobbies;

    public IRelay Relay => this;

    public IRegionLatency Latency => this;

    public IRemoteConfig Config => _client.Config;

    public IEconomy Economy => _client.Economy;

    public ILeaderboards Boards => _client.Boards;

    public ICloudSave Save => _client.Save;

    public Task Initialise(string environment) => _client.Initialise(environment);

    public Task<bool> Probe(TimeSpan limit, Uri? address = null) => _client.Probe(limit, address);

    public Task<List<RegionResult>> Measure(string service, IReadOnlyList<string>? regions = null) =>
        Task.FromResult<List<RegionResult>>([new("local", LatencyInMs)]);

    public Task<Allocation> Allocate(int connections, string? region = null) => _client.Relay.Allocate(connections, region);

    public Task<string> JoinCode(Guid allocation) => _client.Relay.JoinCode(allocation);

    public Task<JoinAllocation> Join(string code) => _client.Relay.Join(code);

    public ITransport CreateTransport(RelayServerData server) => new Link(this, _client.Relay.CreateTransport(server));

    public void Dispose() => _client.Dispose();

    private sealed class Link(TestLine line, ITransport real) : ITransport
    {
        private bool _hasFailed;

        public void Listen() => real.Listen();

        public void Connect() => real.Connect();

        public void Send(ulong peer, ReadOnlySpan<byte> message) => real.Send(peer, message);

        public void Disconnect(ulong peer) => real.Disconnect(peer);

        public void Close(bool discardQueue = false) => real.Close(discardQueue);

        public bool TryPoll(out TransportEvent happened)
        {
            if (!line.IsCut || _hasFailed)
                return real.TryPoll(out happened);

            real.Close(discardQueue: true);
            happened = new TransportEvent(TransportEventKind.Failed, ITransport.HostPeer);
            return _hasFailed = true;
        }
    }
}
