using System.Net.Sockets;
using Ironwake.Engine;
using Ironwake.Online.Client;

namespace Ironwake.Services.Hosting;

/// <summary>
/// The services that a game runs for itself, off its main thread. Of several copies of the game that meet in a folder, one
/// runs them for all, and when it ends another takes over.
/// </summary>
/// <param name="createOptions">Called when they start, on another thread.</param>
/// <param name="folder">The user's own. Nobody else can open it, and so reach the services.</param>
public sealed class EmbeddedServices(Func<ServicesOptions> createOptions, string folder) : IDisposable
{
    private static readonly TimeSpan StartPause = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan TakeOverPause = TimeSpan.FromSeconds(1);

    private readonly string _socket = Path.Combine(folder, "socket");
    private readonly TaskCompletionSource _started = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly CancellationTokenSource _end = new();
    private readonly Lock _gate = new();
    private Task? _running;

    public ServerAddress Address => ServerAddress.OfSocket(_socket);

    /// <summary>
    /// Starts them at the first call, which comes with the sign-in, behind the first screen. Ends when somebody listens
    /// at the socket, or it is clear that nobody will. Never fails.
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
            Directory.CreateDirectory(folder);
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

            using FileStream turn = await AwaitTurn();
            File.Delete(_socket);
            await using ServicesHost host = await ServicesHost.StartAsync(ServicesHost.GetUrlOfSocket(_socket), createOptions());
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

    /// <summary>The system frees the file even if the copy that holds it is killed.</summary>
    private async Task<FileStream> AwaitTurn()
    {
        string path = Path.Combine(folder, "lock");
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                if (await DoesSomebodyListen())
                    _started.TrySetResult();
            }

            await Task.Delay(_started.Task.IsCompleted ? TakeOverPause : StartPause, _end.Token);
        }
    }

    private async Task<bool> DoesSomebodyListen()
    {
        try
        {
            using Socket knock = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
            await knock.ConnectAsync(new UnixDomainSocketEndPoint(_socket), _end.Token);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
