namespace Ironwake.Buildables;

/// <summary>How far a buildable has come.</summary>
public enum BuildableState
{
    NotStarted = 0,
    InProgress = 1,
    Paused = 2,
    Completed = 3,
}
