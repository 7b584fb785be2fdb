/*
 * Holds one multiplier, given at construction and open to change.
 */
namespace Ironwake.Buildables.Boost;

/// <inheritdoc cref="IBoostable"/>
public sealed class Boostable(float boostMultiplier) : IBoostable
{
    public float BoostMultiplier { get; set; } = boostMultiplier;
}
