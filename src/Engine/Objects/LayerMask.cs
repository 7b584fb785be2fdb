namespace Ironwake.Engine;

/// <summary>A choice among the 32 layers that scene objects can be on.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public const int LayerCount = 32;

    public static readonly LayerMask All = new(uint.MaxValue);

    public static LayerMask Of(int layer) => new(1u << layer);

    public bool Has(int layer) => (Bits & 1u << layer) != 0;

    public static LayerMask operator |(LayerMask one, LayerMask other) => new(one.Bits | other.Bits);

    public static LayerMask operator ~(LayerMask mask) => new(~mask.Bits);
}
