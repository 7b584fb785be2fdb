namespace Ironwake.Data.Static.Strategies.Helper;

public interface ILevelStrategies
{
    /// <summary>A strategy that the caller may change.</summary>
    Strategy GetAdaptiveStrategy(int levelNum);
}
