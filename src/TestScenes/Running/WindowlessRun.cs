using Ironwake.Desktop;
using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Running;

/// <summary>One scene in a host of its own, which runs as fast as it goes. It ends at the first error in the log.</summary>
internal sealed class WindowlessRun : IDisposable
{
    /// <summary>So many times as long as it should take, a scene may be paused or slowed before the run goes on without it.</summary>
    private const int Patience = 20;

    private readonly GameHost _host;
    private readonly float _start;

    /// <param name="pictureSize">The size of the picture that will be taken, if one will.</param>
    public WindowlessRun(TestScene scene, Vector2? pictureSize = null)
        : this(() => SceneOpener.Open(scene, isWatched: pictureSize is not null), pictureSize)
    {
    }

    /// <param name="open">Opens the scene, in a new game.</param>
    /// <param name="pictureSize">The size of the picture that will be taken, if one will.</param>
    public WindowlessRun(Action open, Vector2? pictureSize = null)
    {
        _host = new GameHost(new HostOptions { IsDrawn = pictureSize is not null });
        Log.Written += OnLogged;
        GameRunner.Prepare(_host);
        if (pictureSize is { } size)
            _host.Screen.Resize(size);
        _host.TakeMainThread();
        open();
        _host.Advance();
        _start = _host.Clock.Time;
    }

    public string? Error { get; private set; }

    /// <summary>Game time since the scene was opened.</summary>
    public float Time => _host.Clock.Time - _start;

    /// <summary>Nothing once the scene has made way for one of the game's own.</summary>
    public SceneOpener? Opener => _host.Scenes.Active.Find<SceneOpener>();

    /// <summary>Runs for so much game time, or until the condition is true; returns whether it is.</summary>
    public bool Run(float seconds, Func<bool>? until = null)
    {
        float end = Time + seconds - Clock.FrameLength / 2;
        float endOfPatience = _host.Clock.RealTime + seconds * Patience;
        while (Error is null)
        {
            if (until?.Invoke() == true)
                return true;
            if (Time >= end || _host.Clock.RealTime >= endOfPatience)
                break;
            _host.Advance();
        }

        return false;
    }

    public void SavePicture(string path)
    {
        SoftwareCanvas canvas = new((int)_host.Screen.Size.X, (int)_host.Screen.Size.Y);
        canvas.Play(_host.Drawing.BuildFrame());
        canvas.SavePng(path);
    }

    public void Dispose()
    {
        _host.Dispose();
        Log.Written -= OnLogged;
    }

    private void OnLogged(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            Error ??= line.Text;
    }
}
