using Microsoft.Extensions.Logging;

namespace Ironwake.Services.Hosting;

/// <summary>Brings the troubles of services that run within the game to the game's log. None of them is the game's error.</summary>
internal sealed class EngineLog : ILoggerProvider, ILogger
{
    /// <summary>The web server's timer came late, as it may beside a game that is loading.</summary>
    private const string BusyMachine = "HeartbeatSlow";

    public ILogger CreateLogger(string categoryName) => this;

    public bool IsEnabled(LogLevel logLevel) => logLevel >= LogLevel.Warning;

    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter)
    {
        if (IsEnabled(logLevel) && eventId.Name != BusyMachine)
            Engine.Log.Warning($"[Services] {formatter(state, exception)} {exception}");
    }

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public void Dispose()
    {
    }
}
