namespace Ironwake.Utils.DataStructures;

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
