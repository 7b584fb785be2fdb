/*
 * Holds the subscriber list and takes its delta time from the shared clock; a subclass chooses the
 * engine callback and calls EmitUpdated from it to raise Updated.
 */
using Ironwake.Engine;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene.Update;

/// <summary>The base of the ticks that the engine drives.</summary>
public abstract class SceneUpdater : SceneComponent, IUpdater
{
    private readonly Subscribers<EventHandler> _subscribers = new();

    public event EventHandler? Updated
    {
        add => _subscribers.Add(value);
        remove => _subscribers.Remove(value);
    }

    public float DeltaTime => TimeIW.Instance.DeltaTime;

    protected void EmitUpdated() => _subscribers.Raise(this);
}
