/*
 * Ties a fixed multiplier to its consumers. Adding or removing a consumer also calls back into it
 * with this provider, which makes the consumer work out its product again.
 */
namespace Ironwake.Buildables.Boost;

/// <inheritdoc cref="IBoostProvider"/>
public sealed class BoostProvider(float boostMultiplier) : IBoostProvider
{
    private readonly List<IBoostConsumer> _boostConsumers = [];

    public float BoostMultiplier { get; } = boostMultiplier;

    public void AddBoostConsumer(IBoostConsumer boostConsumer)
    {
        _boostConsumers.Add(boostConsumer);
        boostConsumer.AddBoostProvider(this);
    }

    public void RemoveBoostConsumer(IBoostConsumer boostConsumer)
    {
        _boostConsumers.Remove(boostConsumer);
        boostConsumer.RemoveBoostProvider(this);
    }
}
