namespace Ironwake.Buildables;

/// <summary>Whether health can change.</summary>
public enum HealthTrackerState
{
    Mutable = 0,

    /// <summary>Neither damage nor repair has an effect.</summary>
    Immutable = 1,
}
