using Ironwake.Engine.Network;

namespace Ironwake.PvP.DynamicPrefabs;

/// <summary>Names a template that is registered while the game runs. Its hash is the same on every device.</summary>
public readonly record struct AddressableGUID(string Value)
{
    private const int MaxBytes = 125;

    public string Value { get; } = FixedText.Cut(Value, MaxBytes);

    public override int GetHashCode() => FixedText.Hash(Value);

    public override string ToString() => Value;
}
