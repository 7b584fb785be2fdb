namespace Ironwake.Buildables;

/// <summary>How much a target is worth to whoever chooses between several.</summary>
public enum TargetValue
{
    Low = 0,
    Medium = 1,
    High = 2,
}
