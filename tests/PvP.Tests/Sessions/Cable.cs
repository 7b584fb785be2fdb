using System.Net;
using System.Net.Sockets;

namespace Ironwake.PvP.Tests.Sessions;

/// <summary>One game's way to the test's server, relay included. It can be pulled out.</summary>
public sealed class Cable : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly List<Socket> _sockets = [];
    private readonly int _serverPort;
    private bool _isCut;

    public Cable(int serverPort)
    {
        _serverPort = serverPort;
        _listener.Start();
        _ = Task.Run(AcceptAsync);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>Breaks every connection, and takes no new ones.</summary>
    public bool IsCut
    {
        set
        {
            lock (_sockets)
            {
                _isCut = value;
                _sockets.ForEach(socket => socket.Dispose());
                _sockets.Clear();
            }
        }
    }

    public void Dispose()
    {
        _listener.Dispose();
        IsCut = true;
    }

    private static async Task CopyAsync(Socket from, Socket to)
    {
        using (from)
        using (to)
        {
            try
            {
                await new NetworkStream(from).CopyToAsync(new NetworkStream(to));
            }
            catch (Exception exception) when (exception is IOException or ObjectDisposedException)
            {
                // That is how a cable ends.
            }
        }
    }

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
                Join(await _listener.AcceptSocketAsync());
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private void Join(Socket game)
    {
        Socket server = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        lock (_sockets)
        {
            try
            {
                if (_isCut)
                    throw new SocketException();
                game.NoDelay = true;
                server.Connect(IPAddress.Loopback, _serverPort);
                _sockets.AddRange([game, server]);
                _ = Task.WhenAll(CopyAsync(game, server), CopyAsync(server, game));
            }
            catch (SocketException)
            {
                game.Dispose();
                server.Dispose();
            }
        }
    }
}
