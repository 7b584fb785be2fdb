namespace Ironwake.Utils.DataStructures;

/// <inheritdoc cref="ICircularList{T}"/>
public sealed class CircularList<T>(IReadOnlyList<T> items) : ICircularList<T>
{
    private int _index = items.Count - 1;

    /// <summary>The given list itself, so later changes to it show here.</summary>
    public IReadOnlyList<T> Items { get; } = items;

    public int Index
    {
        get => _index;
        set
        {
            if (value < 0 || value >= Items.Count)
                throw new ArgumentException($"Invalid index {value}.  Must be >= 0 and < {Items.Count}");
            _index = value;
        }
    }

    public T Next()
    {
        if (Items.Count == 0)
            throw new InvalidOperationException("The list is empty.");
        _index = (_index + 1) % Items.Count;
        return Items[_index];
    }

    public T Current() => Items[_index];
}

/// <summary>Hands out its items in turn, for ever.</summary>
public interface ICircularList<T>
{
    /// <summary>The place of <see cref="Current"/>.</summary>
    int Index { get; set; }

    IReadOnlyList<T> Items { get; }

    /// <summary>Moves on and returns the item there; the first call returns the first item.</summary>
    T Next();

    T Current();
}
