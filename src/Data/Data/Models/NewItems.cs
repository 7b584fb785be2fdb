using System.Collections.ObjectModel;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

/// <summary>Unlocked things of one kind that the player hasn't looked at yet.</summary>
public sealed class NewItems<T> where T : PrefabKey
{
    private readonly ObservableCollection<T> _items = [];

    [NonSerialized]
    private ReadOnlyObservableCollection<T>? _view;

    public ReadOnlyObservableCollection<T> Items => _view ??= new ReadOnlyObservableCollection<T>(_items);

    public void AddItem(T item) => _items.Add(item);

    /// <summary>Tells whether the item was new.</summary>
    public bool RemoveItem(T item) => _items.Remove(item);

    /// <summary>Replaces items by their successors; those without one go.</summary>
    public bool Revise(Func<T, T?> getSuccessor) => _items.Revise(getSuccessor);
}
