using Ironwake.Buildables.Boost;

namespace Ironwake.Gauntlet.Passives;

/// <summary>Stands for a passive bonus among a cruiser's boosts. It tells no consumer, so it changes nothing.</summary>
public sealed class ExoPassiveBoostProvider(float boostMultiplier) : IBoostProvider
{
    public float BoostMultiplier { get; } = boostMultiplier;

    public void AddBoostConsumer(IBoostConsumer boostConsumer) { }

    public void RemoveBoostConsumer(IBoostConsumer boostConsumer) { }
}
