namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>What a weapon can do to which kinds of target.</summary>
public interface IDamageCapability
{
    float DamagePerS { get; }

    IReadOnlyList<TargetType> AttackCapabilities { get; }
}
