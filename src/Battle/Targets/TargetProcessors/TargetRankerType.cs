namespace Ironwake.Targets.TargetProcessors;

/// <summary>By what a weapon chooses among the targets that it can reach.</summary>
public enum TargetRankerType
{
    /// <summary>First come, first served.</summary>
    Equal = 0,
    /// <summary>What threatens the cruiser comes first.</summary>
    Offensive = 1,
    /// <summary>What threatens ships comes first.</summary>
    Ship = 2,
}
