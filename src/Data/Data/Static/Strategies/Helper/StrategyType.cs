namespace Ironwake.Data.Static.Strategies.Helper;

/// <summary>An opponent's style in a skirmish. The numbers are part of the saved game.</summary>
public enum StrategyType
{
    Balanced = 0,
    Rush = 1,
    Boom = 2,
}
