/*
 * Gives an attempt a short random id and a stopwatch that starts with the object, and puts the id
 * in front of each line so that one attempt's lines can be found together.
 */
using System.Diagnostics;
using Ironwake.Engine;

namespace Ironwake.PvP.ConnectionManagement;

/// <summary>Marks the log lines of one attempt to connect, and times it.</summary>
internal sealed class AttemptLog
{
    /// <summary>
    /// Taken from the 32 hex digits of a new GUID.
    /// </summary>
    private const int IdLength = 8;

    private readonly Stopwatch _stopwatch = Stopwatch.StartNew();

    public string Id { get; } = Guid.NewGuid().ToString("N")[..IdLength];

    public long ElapsedMs => _stopwatch.ElapsedMilliseconds;

    public void Information(string text) => Log.Information(Mark(text));

    public void Warning(string text) => Log.Warning(Mark(text));

    public void Error(string text) => Log.Error(Mark(text));

    private string Mark(string text) => $"PVP_DIAG[{Id}]: CLIENT {text}";
}
