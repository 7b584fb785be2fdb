/*
 * Runs the server as a child process in a temporary folder and hands out clients that are signed
 * in to it. The constructor blocks until the server prints its first line, because the address
 * comes from there. Dispose ends clients, process and folder in that order.
 */
using System.Diagnostics;
using Ironwake.Engine.Storage;
using Ironwake.Online.Client;

namespace Ironwake.Bench.Services;

/// <summary>The server's own program on 127.0.0.1, with HTTPS and SQLite, so that its processor time can be told from its clients'.</summary>
internal sealed class ServerProcess : IDisposable
{
    private readonly PersistentFolder _folder = PersistentFolder.Temporary();
    private readonly List<OnlineClient> _clients = [];
    private readonly Process _process;
    private readonly ServerAddress _address;

    public ServerProcess()
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Ironwake.Server.dll");
        // Raises the server's limits far above the load, since all clients come from one address.
        const string Plenty = "100000";
        string[] limits = ["RequestsPerSecond", "NewAccountsAtOnce", "Connections", "ConnectionsPerAddress"];
        // Port 0 lets the system pick a free one, which is why the address must be read from the
        // output.
        _process = Process.Start(new ProcessStartInfo("dotnet", [program, "--urls", "https://127.0.0.1:0", .. limits.SelectMany(limit => new[] { $"--Services:{limit}", Plenty })])
        {
            RedirectStandardOutput = true,
            WorkingDirectory = _folder.Path,
            Environment = { [PersistentFolder.Variable] = _folder.Path },
        })!;
        _address = ServerAddress.Parse(_process.StandardOutput.ReadLine()!.Split(' ')[^1]);
    }

    public TimeSpan ProcessorTime
    {
        get
        {
            // Process keeps values it has read; without Refresh a later reading could repeat an
            // earlier one.
            _process.Refresh();
            return _process.TotalProcessorTime;
        }
    }

    public async Task<OnlineClient> SignInNewPlayer()
    {
        OnlineClient client = new(_address, _folder, $"player {_clients.Count}");
        // Added before the await, so that a client whose sign-in fails is disposed too and the
        // next gets another name.
        _clients.Add(client);
        await client.SignIn.SignInAnonymously();
        return client;
    }

    public void Dispose()
    {
        _clients.ForEach(client => client.Dispose());
        _process.Kill();
        // Kill does not wait for the end, and files still open could prevent the deletion of the
        // folder.
        _process.WaitForExit();
        _process.Dispose();
        Directory.Delete(_folder.Path, recursive: true);
    }
}
