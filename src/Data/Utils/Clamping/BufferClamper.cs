using Ironwake.Utils.DataStructures;

namespace Ironwake.Utils.Clamping;

/// <summary>Keeps a value within a range that is widened on both sides.</summary>
public sealed class BufferClamper(float buffer)
{
    public float Clamp(float value, IRange<float> validRange) =>
        value.ClampLowFirst(validRange.Min - buffer, validRange.Max + buffer);
}
