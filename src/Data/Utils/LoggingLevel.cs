namespace Ironwake.Utils;

/// <summary>How much a line of the tagged log matters; greater ones matter less.</summary>
public enum LoggingLevel
{
    Warning = 0,
    Normal = 1,
    Verbose = 2,
}
