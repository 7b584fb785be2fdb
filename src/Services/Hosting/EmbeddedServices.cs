using System.Net;
using System.Net.Sockets;
using Ironwake.Engine;
using Ironwake.Online.Client;

namespace Ironwake.Services.Hosting;

/// <summary>
/// The services that a game runs for itself, off its main thread. If another copy on this machine has the port, this
/// one uses that copy's services, and takes over when they end.
/// </summary>
/// <param name="createOptions">Called when they start, on another thread.</param>
public sealed class EmbeddedServices(Func<ServicesOptions> createOptions, int port = EmbeddedServices.UsualPort) : IDisposable
{
    public const int UsualPort = 7420;

    private static readonly TimeSpan TakeOverPause = TimeSpan.FromSeconds(1);

    private readonly TaskCompletionSource _started = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly CancellationTokenSource _end = new();
    private readonly Lock _gate = new();
    private Task? _running;

    public ServerAddress Address { get; } = ServerAddress.Parse($"http://{IPAddress.Loopback}:{port}");

    /// <summary>
    /// Starts them at the first call, which comes with the sign-in, behind the first screen. Ends when somebody listens
    /// on the port, or it is clear that nobody will. Never fails.
    /// </summary>
    public Task EnsureStarted()
    {
        lock (_gate)
            _running ??= Task.Run(RunAsync);
        return _started.Task;
    }

    public void Dispose()
    {
        _end.Cancel();
        _running?.Wait();
    }

    private async Task RunAsync()
    {
        try
        {
            await using ServicesHost host = await StartWhenPortIsFree();
            _started.TrySetResult();
            await Task.Delay(Timeout.Infinite, _end.Token);
        }
        catch (Exception exception)
        {
            if (!_end.IsCancellationRequested)
                Log.Warning($"[Services] They can't be started, so the game stays offline: {exception.Message}");
            _started.TrySetResult();
        }
    }

    private async Task<ServicesHost> StartWhenPortIsFree()
    {
        while (true)
        {
            try
            {
                if (!await IsPortTaken())
                    return await ServicesHost.StartAsync(Address.ToString(), createOptions());
            }
            catch (IOException exception) when (exception.GetBaseException() is SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse })
            {
                // Another copy has started in the same moment.
            }

            _started.TrySetResult();
            await Task.Delay(TakeOverPause, _end.Token);
        }
    }

    private async Task<bool> IsPortTaken()
    {
        try
        {
            using TcpClient knock = new();
            await knock.ConnectAsync(IPAddress.Loopback, port, _end.Token);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
