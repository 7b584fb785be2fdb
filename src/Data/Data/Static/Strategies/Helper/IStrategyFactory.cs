namespace Ironwake.Data.Static.Strategies.Helper;

/// <summary>Chooses the opponent's strategy for one battle.</summary>
public interface IStrategyFactory
{
    /// <summary>A strategy that the caller may change.</summary>
    Strategy GetAdaptiveStrategy();
}
