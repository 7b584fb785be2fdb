namespace Ironwake.Engine.Drawing.Particles;

/// <summary>Bounds between which each particle draws its own value. A single number stands for both.</summary>
public readonly record struct ValueRange(float Min, float Max)
{
    public static implicit operator ValueRange(float value) => new(value, value);
}
