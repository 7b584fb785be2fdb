namespace Ironwake.PvP.Players;

/// <summary>A list that is shared by whoever runs, holds each item once, and tells of its changes.</summary>
public class RuntimeCollection<T>
{
    private readonly List<T> _items = [];

    public event Action<T>? ItemAdded;

    public event Action<T>? ItemRemoved;

    public IReadOnlyList<T> Items => _items;

    public void Add(T item)
    {
        if (_items.Contains(item))
            return;
        _items.Add(item);
        ItemAdded?.Invoke(item);
    }

    public void Remove(T item)
    {
        if (_items.Remove(item))
            ItemRemoved?.Invoke(item);
    }
}
