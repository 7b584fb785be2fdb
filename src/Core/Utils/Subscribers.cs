using System.Buffers;

namespace Ironwake.Utils;

/// <summary>
/// The subscribers of an event that many join and leave all the time. A plain event copies all of them into new
/// memory at each change.
/// </summary>
public sealed class Subscribers<THandler> where THandler : Delegate
{
    private readonly List<THandler> _handlers = [];

    public int Count => _handlers.Count;

    public void Add(THandler? handler)
    {
        if (handler is not null)
            _handlers.Add(handler);
    }

    public void Remove(THandler? handler)
    {
        // Whoever keeps its handler is found without a look into the others.
        int index = _handlers.Count - 1;
        while (index >= 0 && !ReferenceEquals(_handlers[index], handler))
            index--;
        if (index < 0 && handler is not null)
            index = _handlers.LastIndexOf(handler);
        if (index >= 0)
            _handlers.RemoveAt(index);
    }

    /// <summary>Those who are subscribed now, whoever joins or leaves while they are called.</summary>
    public Snapshot TakeSnapshot()
    {
        THandler[] handlers = ArrayPool<THandler>.Shared.Rent(_handlers.Count);
        _handlers.CopyTo(handlers);
        return new Snapshot(handlers, _handlers.Count);
    }

    public readonly ref struct Snapshot(THandler[] handlers, int count)
    {
        public ReadOnlySpan<THandler> Handlers => handlers.AsSpan(0, count);

        public void Dispose() => ArrayPool<THandler>.Shared.Return(handlers, clearArray: true);
    }
}

public static class Subscribers
{
    /// <summary>Calls them in the order in which they joined, as a plain event does.</summary>
    public static void Raise(this Subscribers<EventHandler> subscribers, object sender)
    {
        using Subscribers<EventHandler>.Snapshot snapshot = subscribers.TakeSnapshot();
        foreach (EventHandler handler in snapshot.Handlers)
            handler(sender, EventArgs.Empty);
    }
}
