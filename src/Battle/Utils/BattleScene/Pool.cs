using Ironwake.Engine;

namespace Ironwake.Utils.BattleScene;

/// <summary>Something that is put aside and used again instead of being destroyed and made anew.</summary>
public interface IPoolable<in TArgs>
{
    /// <summary>Raised by the item, with itself as the sender, once each time that it leaves play.</summary>
    event EventHandler? Deactivated;

    void Activate(TArgs activationArgs);
}

/// <summary>
/// Keeps the items that are free. One that is in play comes back by itself when it raises
/// <see cref="IPoolable{TArgs}.Deactivated"/>.
/// </summary>
/// <param name="createItem">Makes an item that isn't activated yet.</param>
public sealed class Pool<TPoolable, TArgs>(Func<TPoolable> createItem)
    where TPoolable : class, IPoolable<TArgs>
{
    private readonly Stack<TPoolable> _items = new();
    private int _totalCreated;

    /// <summary>Makes so many items in advance.</summary>
    public void AddCapacity(int capacityToAdd)
    {
        for (int i = 0; i < capacityToAdd; i++)
            _items.Push(CreateItem());
    }

    /// <summary>The item that was freed last, or a new one, activated.</summary>
    public TPoolable GetItem(TArgs activationArgs)
    {
        TPoolable item = TakeItem();
        item.Activate(activationArgs);
        return item;
    }

    /// <summary>The item that was freed last, or a new one, for the caller to activate.</summary>
    public TPoolable TakeItem()
    {
        // Items can go with their scene while the pool still holds them.
        while (_items.TryPop(out TPoolable? item))
        {
            if (item.Exists())
                return item;
        }

        return CreateItem();
    }

    /// <summary>How many items are free.</summary>
    public int GetPoolSize() => _items.Count;

    /// <summary>How many items the pool has made, free or in play.</summary>
    public int GetTotalCreated() => _totalCreated;

    /// <summary>A new item, which joins the free ones when it is first deactivated.</summary>
    public TPoolable CreateItem()
    {
        TPoolable item = createItem();
        item.Deactivated += OnItemDeactivated;
        _totalCreated++;
        return item;
    }

    private void OnItemDeactivated(object? sender, EventArgs e) => _items.Push((TPoolable)sender!);
}
