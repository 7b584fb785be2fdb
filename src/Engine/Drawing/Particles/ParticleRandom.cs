using System.Numerics;

namespace Ironwake.Engine.Drawing.Particles;

/// <summary>A small fast source of random numbers that gives the same ones for the same seed.</summary>
internal struct ParticleRandom(uint seed)
{
    private uint _state = seed == 0 ? 1 : seed;

    public static uint NewSeed() => (uint)LookRandom.Source.Next(1, int.MaxValue);

    /// <summary>From 0 up to but not including 1.</summary>
    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) * (1f / (1 << 24));
    }

    public float Next(float min, float max) => min + (max - min) * Next();

    public float Next(ValueRange range) => Next(range.Min, range.Max);

    /// <summary>A point of the unit circle, all equally likely.</summary>
    public Vector2 NextInCircle()
    {
        (float sin, float cos) = MathF.SinCos(Next() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(Next());
    }
}
