namespace Ironwake.Buildables.Boost;

/// <summary>A source of a boost, such as a booster building.</summary>
public interface IBoostProvider
{
    float BoostMultiplier { get; }

    void AddBoostConsumer(IBoostConsumer boostConsumer);

    void RemoveBoostConsumer(IBoostConsumer boostConsumer);
}
