using Ironwake.Engine;
using Ironwake.PvP.ApplicationLifecycle;

namespace Ironwake.PvP.Infrastructure;

/// <summary>
/// Calls plain objects at periods of their own, in game time. Subscribing and unsubscribing take effect in the next
/// frame, so a handler may do both.
/// </summary>
public sealed class UpdateRunner : SceneComponent, INetworkObject
{
    public const string ObjectName = "UpdateRunner";

    /// <summary>Only the compiler's own method names have it.</summary>
    private const char MarkOfALambda = '<';

    /// <summary>A request without a period removes its handler.</summary>
    private readonly Queue<(Action<float> Handler, float? Period)> _pendingHandlers = new();
    private readonly OrderedDictionary<Action<float>, SubscriberData> _subscribers = [];

    /// <param name="handler">A method of an object. It gets the seconds since its last call, and 0 at its first.</param>
    public void Subscribe(Action<float>? handler, float period)
    {
        if (handler is null)
            return;

        if (handler.Target is null)
            Log.Error("Can't subscribe to a local function that can go out of scope and can't be unsubscribed from");
        else if (handler.Method.Name.Contains(MarkOfALambda))
            Log.Error("Can't subscribe with an anonymous function that cannot be Unsubscribed, by checking for a character that can't exist in a declared method name.");
        else
            _pendingHandlers.Enqueue((handler, period));
    }

    public void Unsubscribe(Action<float> handler) => _pendingHandlers.Enqueue((handler, null));

    public void DestroyNetworkObject() => SceneObject.Destroy();

    protected override void OnFrame()
    {
        float now = GameHost.Current.Clock.Time;
        while (_pendingHandlers.TryDequeue(out (Action<float> Handler, float? Period) request))
        {
            if (request.Period is { } period)
                _subscribers.TryAdd(request.Handler, new SubscriberData(period) { LastCallTime = now });
            else
                _subscribers.Remove(request.Handler);
        }

        foreach ((Action<float> handler, SubscriberData data) in _subscribers)
        {
            if (now < data.NextCallTime || IsGone)
                continue;

            float elapsed = now - data.LastCallTime;
            data.LastCallTime = now;
            handler(elapsed);
            data.NextCallTime = now + data.Period;
        }
    }

    protected override void OnGone()
    {
        _pendingHandlers.Clear();
        _subscribers.Clear();
    }

    private sealed record SubscriberData(float Period)
    {
        public float NextCallTime { get; set; }

        public float LastCallTime { get; set; }
    }
}
