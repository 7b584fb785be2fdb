namespace Ironwake.Engine.Tests;

/// <summary>A host for one test, with the log lines that it wrote.</summary>
public abstract class HostFixture : IDisposable
{
    private readonly List<LogLine> _lines = [];

    protected HostFixture()
    {
        Log.Written += _lines.Add;
        Host = new GameHost();
    }

    protected GameHost Host { get; }

    protected IEnumerable<LogLine> Errors => _lines.Where(line => line.Level == LogLevel.Error);

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.Written -= _lines.Add;
        GC.SuppressFinalize(this);
    }

    /// <summary>Call this first in a test that starts asynchronous work: xunit sets a context of its own.</summary>
    protected void TakeMainThread() => Host.TakeMainThread();

    protected void Advance(int frames)
    {
        for (int i = 0; i < frames; i++)
            Host.Advance();
    }
}
