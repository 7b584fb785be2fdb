/*
 * Pairs two bounds for reading; Min below Max isn't enforced here.
 */
namespace Ironwake.Utils.DataStructures;

/// <summary>Two bounds.</summary>
public interface IRange<out T>
{
    T Min { get; }

    T Max { get; }
}
