using Ironwake.Online;
using Ironwake.Online.Client;
using Ironwake.Services.Tests;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>Whole games in their menus, signed in at the real services, each over a cable of its own.</summary>
public abstract class OnlineFixture<TDevice> : DevicesFixture<TDevice> where TDevice : OnlineDevice, new()
{
    private readonly Dictionary<Remote<TDevice>, Cable> _cables = [];
    private int _framesOfKnocking;

    protected OnlineFixture()
    {
        Start(Host);
        Start(Guest);
    }

    protected TestServer Server { get; } = new();

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            foreach (Cable cable in _cables.Values)
                cable.Dispose();
            Server.Dispose();
        }
    }

    protected Remote<TDevice> AddPlayer(string name) => Start(AddDevice(name));

    protected Cable CableOf(Remote<TDevice> device) => _cables[device];

    /// <summary>What a search would find.</summary>
    protected List<Lobby> ListLobbies() => Task.Run(async () =>
    {
        // A test that waits for a lobby asks hundreds of times, and the server takes so many connections at most.
        using OnlineClient onlooker = await Server.SignIn("onlooker");
        return await onlooker.Lobbies.Query(count: 10, null, null);
    }).Result;

    protected override void Advance()
    {
        Remote<TDevice>[] running = [.. _cables.Keys.Where(device => !device.IsClosed && !device.IsFrozen)];
        foreach (Remote<TDevice> device in running)
            device.Do(OnlineLambdas.WaitForAnswers);

        // Where none of them hosts, no answer can come.
        bool isOneAwaited = running.Any(device => device.Ask<bool>(OnlineLambdas.IsKnocking)) && running.Any(device => device.Ask<bool>(OnlineLambdas.IsHosting));
        _framesOfKnocking = isOneAwaited ? _framesOfKnocking + 1 : 0;
        Thread.Sleep(_framesOfKnocking / 4);
        base.Advance();
    }

    private Remote<TDevice> Start(Remote<TDevice> device)
    {
        _cables[device] = new Cable(Server.Address.Uri.Port);
        device.Do(OnlineLambdas.Start(_cables[device].Address, device.Name));
        WaitUntil(() => device.Ask<bool>(OnlineLambdas.IsReady));
        return device;
    }
}

/// <summary>Apart, because a lambda of a generic class has no twin that can be called.</summary>
internal static class OnlineLambdas
{
    public static readonly Action<OnlineDevice> WaitForAnswers = game => game.WaitForAnswers();

    public static readonly Func<OnlineDevice, bool> IsKnocking = _ => OnlineDevice.IsKnocking;

    public static readonly Func<OnlineDevice, bool> IsHosting = _ => OnlineDevice.IsHosting;

    public static readonly Func<OnlineDevice, bool> IsReady = _ => OnlineDevice.IsInMenus && OnlineServices.IsSignedIn;

    public static Action<OnlineDevice> Start(string server, string playerName) => game => game.StartGame(server, playerName);
}
