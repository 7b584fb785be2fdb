namespace Ironwake.Utils.DataStructures;

/// <summary>A range that puts its bounds in order.</summary>
public sealed class OrderedRange(float value1, float value2)
    : Range<float>(Math.Min(value1, value2), Math.Max(value1, value2));
