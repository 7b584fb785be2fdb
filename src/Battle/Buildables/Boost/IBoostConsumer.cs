namespace Ironwake.Buildables.Boost;

/// <summary>Multiplies the boosts of all its providers.</summary>
public interface IBoostConsumer
{
    event EventHandler? BoostChanged;

    float CumulativeBoost { get; }

    void AddBoostProvider(IBoostProvider boostProvider);

    void RemoveBoostProvider(IBoostProvider boostProvider);
}
