namespace Ironwake.Utils.DataStructures;

/// <summary>Two bounds, kept as they are given, even if the first is the greater one.</summary>
public class Range<T>(T min, T max) : IRange<T>
{
    public T Min { get; } = min;

    public T Max { get; } = max;

    /// <summary>Equal when both bounds are, whether or not one of the ranges is an <see cref="OrderedRange"/>.</summary>
    public override bool Equals(object? obj) =>
        obj is Range<T> other
        && EqualityComparer<T>.Default.Equals(Min, other.Min)
        && EqualityComparer<T>.Default.Equals(Max, other.Max);

    public override int GetHashCode() => this.GetHashCode(Min, Max);

    public override string ToString() => $"[{Min}, {Max}]";
}

/// <summary>Two bounds.</summary>
public interface IRange<out T>
{
    T Min { get; }

    T Max { get; }
}

/// <summary>A range that puts its bounds in order.</summary>
public sealed class OrderedRange(float value1, float value2)
    : Range<float>(Math.Min(value1, value2), Math.Max(value1, value2));
