namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <inheritdoc cref="IDamageCapability"/>
public sealed record DamageCapability(float DamagePerS, IReadOnlyList<TargetType> AttackCapabilities) : IDamageCapability
{
    /// <summary>Several weapons as one, which attacks what the first of them does.</summary>
    public DamageCapability(IReadOnlyList<IDamageCapability> parts)
        : this(parts.Sum(part => part.DamagePerS), parts[0].AttackCapabilities) { }
}
