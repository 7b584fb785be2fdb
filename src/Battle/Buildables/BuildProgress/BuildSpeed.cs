namespace Ironwake.Buildables.BuildProgress;

/// <summary>The speeds between which the tutorial switches.</summary>
public enum BuildSpeed
{
    InfinitelySlow = 0,
    Normal = 1,
    VeryFast = 2,
}
