using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Tests.Network;

/// <summary>Games that advance in turn on one thread, joined by queues. An error in the log of any fails the test.</summary>
public abstract class DevicesFixture<TDevice> : IDisposable where TDevice : Device, new()
{
    protected const int FramesInASecond = 60;

    private readonly List<Remote<TDevice>> _devices = [];
    private readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;

    protected DevicesFixture()
    {
        Host = AddDevice("host");
        Guest = AddDevice("guest");
    }

    protected QueueNetwork Network { get; } = new();

    protected Remote<TDevice> Host { get; }

    protected Remote<TDevice> Guest { get; }

    public virtual void Dispose()
    {
        string[] errors = [.. _devices.SelectMany(device => device.Close().Select(error => $"{device.Name}: {error}"))];
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        GC.SuppressFinalize(this);
        Assert.True(errors.Length == 0, string.Join('\n', errors));
    }

    protected Remote<TDevice> AddDevice(string name)
    {
        _devices.Add(new Remote<TDevice>(GameContext.At(_devices.Count), Network, name));
        return _devices[^1];
    }

    /// <summary>One frame of every game.</summary>
    protected virtual void Advance()
    {
        Network.Advance();
        foreach (Remote<TDevice> device in _devices)
            device.Advance();
    }

    protected void Run(float seconds)
    {
        for (int frame = 0; frame < seconds * FramesInASecond; frame++)
            Advance();
    }

    protected void RunUntil(Func<bool> isTrue, float seconds, [CallerArgumentExpression(nameof(isTrue))] string what = "")
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            if (frame >= seconds * FramesInASecond)
                Assert.Fail($"Never {what}. {string.Join('\n', _devices.SelectMany(device => device.TakeErrors()))}");
            Advance();
        }
    }

    /// <summary>For what comes over a real socket, which takes real time: the longer it waits, the slower the frames go.</summary>
    protected void WaitUntil(Func<bool> isTrue, float seconds = 30, [CallerArgumentExpression(nameof(isTrue))] string what = "")
    {
        const int FramesForEachMillisecond = 100;

        int numOfFrames = 0;
        RunUntil(() =>
        {
            Thread.Sleep(numOfFrames++ / FramesForEachMillisecond);
            return isTrue();
        }, seconds, what);
    }
}
