using System.Runtime.InteropServices;
using Ironwake.Engine;

namespace Ironwake.Desktop;

/// <summary>Lets Ctrl+C, a closed terminal and the system's request to end quit the game as closing its window does, with a save.</summary>
internal sealed class QuitSignals : IDisposable
{
    /// <summary>Far beyond the game's own delay, whose clock falls behind on a busy machine.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(GameHost.LongestQuitDelay + 13);

    private readonly GameHost _host;
    private readonly PosixSignalRegistration[] _registrations;
    private readonly TaskCompletionSource _quit = new();

    public QuitSignals(GameHost host)
    {
        _host = host;
        _registrations =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGINT, OnSignal),
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, OnSignal),
            PosixSignalRegistration.Create(PosixSignal.SIGHUP, OnSignal),
        ];
    }

    public void Dispose()
    {
        _quit.TrySetResult();
        foreach (PosixSignalRegistration registration in _registrations)
            registration.Dispose();
    }

    // Runs on a thread of its own. A game that hangs or refuses to quit is ended by the signal after all.
    private void OnSignal(PosixSignalContext signal)
    {
        _host.MainThread.Post(_ => _host.RequestQuit(), null);
        signal.Cancel = _quit.Task.Wait(Patience);
    }
}
