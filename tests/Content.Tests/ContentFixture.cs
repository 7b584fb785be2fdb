using System.Runtime.CompilerServices;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Utils.Factories;

namespace Ironwake.Content.Tests;

/// <summary>A host that knows all of the game's content. An error in the log fails the test.</summary>
public abstract class ContentFixture : IDisposable
{
    private const int FramesInASecond = 60;

    private readonly List<string> _errors = [];

    protected ContentFixture(bool isDrawn = true)
    {
        Host = new GameHost(new HostOptions { IsDrawn = isDrawn });
        Log.Written += OnLogWritten;
        GameContent.Load(Host);
        ApplicationModel.Mode = GameMode.Campaign;
    }

    protected GameHost Host { get; }

    protected List<string> Warnings { get; } = [];

    public virtual void Dispose()
    {
        Host.Dispose();
        FactoryProvider.Clear();
        Log.Written -= OnLogWritten;
        GC.SuppressFinalize(this);
        Assert.Empty(_errors);
    }

    protected void Run(float seconds)
    {
        for (int frame = 0; frame < seconds * FramesInASecond; frame++)
            Host.Advance();
    }

    protected void RunUntil(Func<bool> isTrue, float seconds, [CallerArgumentExpression(nameof(isTrue))] string what = "")
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            Assert.True(frame < seconds * FramesInASecond && _errors.Count == 0, $"Never {what}. {_errors.FirstOrDefault()}");
            Host.Advance();
        }
    }

    /// <summary>The errors logged so far, which then no longer fail the test.</summary>
    protected string[] TakeErrors()
    {
        string[] errors = [.. _errors];
        _errors.Clear();
        return errors;
    }

    private void OnLogWritten(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _errors.Add($"{line.Text} {line.Exception}");
        else if (line.Level == LogLevel.Warning)
            Warnings.Add(line.Text);
    }
}
