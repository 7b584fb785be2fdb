using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>Ticks once the ticks of another updater add up to an interval. What goes beyond it is dropped.</summary>
public sealed class MultiFrameUpdater : IUpdater
{
    private readonly Subscribers<EventHandler> _subscribers = new();
    private readonly IDeltaTimeProvider _timeProvider;
    private readonly float _intervalInS;

    public MultiFrameUpdater(IUpdater perFrameUpdater, IDeltaTimeProvider timeProvider, float intervalInS)
    {
        _timeProvider = timeProvider;
        _intervalInS = intervalInS;
        perFrameUpdater.Updated += OnSourceUpdated;
    }

    public event EventHandler? Updated
    {
        add => _subscribers.Add(value);
        remove => _subscribers.Remove(value);
    }

    /// <summary>The time since the last tick; inside a tick, all that it stands for.</summary>
    public float DeltaTime { get; private set; }

    private void OnSourceUpdated(object? sender, EventArgs e)
    {
        DeltaTime += _timeProvider.DeltaTime;
        if (DeltaTime < _intervalInS)
            return;

        _subscribers.Raise(this);
        DeltaTime = 0;
    }
}
