using Ironwake.Engine.Network;

namespace Ironwake.Engine.Tests.Network;

/// <summary>One game of several in this process, from within. It has statics of its own, and so a host and a log.</summary>
public abstract class Device : IDisposable
{
    private readonly List<string> _errors = [];
    private readonly List<string> _lines = [];

    protected Device(bool isDrawn = false)
    {
        Host = new GameHost(new HostOptions { IsDrawn = isDrawn });
        Host.TakeMainThread();
        Log.Written += OnLogWritten;
    }

    public GameHost Host { get; }

    /// <summary>This game's end of the <see cref="QueueNetwork"/>.</summary>
    public ITransport Transport { get; private set; } = null!;

    /// <summary>All that was logged.</summary>
    public string[] Lines
    {
        get
        {
            lock (_lines)
                return [.. _lines];
        }
    }

    /// <summary>The errors logged so far, which then no longer fail the test.</summary>
    public string[] TakeErrors()
    {
        lock (_lines)
        {
            string[] errors = [.. _errors];
            _errors.Clear();
            return errors;
        }
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.Written -= OnLogWritten;
        GC.SuppressFinalize(this);
    }

    internal void Plug(Action<int, ulong, byte[]> tell, Func<(int, ulong, byte[], string?)?> poll) => Transport = new QueueTransport(tell, poll);

    private void OnLogWritten(LogLine line)
    {
        lock (_lines)
        {
            _lines.Add(line.Text);
            if (line.Level == LogLevel.Error)
                _errors.Add(line.Text);
        }
    }
}
