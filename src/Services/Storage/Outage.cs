using Ironwake.Online;
using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Storage;

internal enum Trouble
{
    Away,

    /// <summary>Reading may go on.</summary>
    DiskFull,
}

/// <summary>Tells players why the database can't serve them, and the operator once for each time that it fails.</summary>
internal sealed class Outage(ILogger log, TimeProvider time)
{
    /// <summary>What had begun before may still succeed, and a small write may find room on a full disk.</summary>
    private static readonly TimeSpan Doubt = TimeSpan.FromSeconds(5);

    private readonly Lock _gate = new();
    private Trouble? _trouble;
    private DateTimeOffset _start;
    private DateTimeOffset _lastFailure;

    /// <summary>Reading then proves nothing: it may go on all the time.</summary>
    private bool _failedToWrite;

    public async Task<T> Watch<T>(bool isWrite, Func<Exception, Trouble?> diagnose, Func<Task<T>> use)
    {
        try
        {
            T result = await use();
            if (_trouble is not null)
                NoteSuccess(isWrite);
            return result;
        }
        catch (Exception exception) when (diagnose(exception) is { } trouble)
        {
            NoteFailure(trouble, isWrite, exception);
            throw new Refusal(ErrorCodes.Unavailable, trouble switch
            {
                Trouble.Away => "The server can't reach its database. Try again later.",
                Trouble.DiskFull => "The server's disk is full, so it can't keep anything.",
                _ => throw new ArgumentOutOfRangeException(nameof(diagnose), trouble, null),
            });
        }
    }

    private void NoteFailure(Trouble trouble, bool isWrite, Exception exception)
    {
        lock (_gate)
        {
            (_lastFailure, _failedToWrite) = (time.GetUtcNow(), isWrite);
            if (_trouble == trouble)
                return;

            (_trouble, _start) = (trouble, _lastFailure);
            log.LogError("{Trouble} since {Start:u}, and players are refused: {Reason}",
                trouble == Trouble.DiskFull ? "The disk is full" : "The database is away", _start, exception.GetBaseException().Message);
        }
    }

    private void NoteSuccess(bool isWrite)
    {
        lock (_gate)
        {
            if (_trouble is null || _failedToWrite && !isWrite || (time.GetUtcNow() - _lastFailure).Duration() < Doubt)
                return;

            _trouble = null;
            log.LogWarning("The database serves players again. It had failed from {Start:u} to {End:u}.", _start, _lastFailure);
        }
    }
}
