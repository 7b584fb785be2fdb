namespace Ironwake.Projectiles;

/// <summary>How a flight has ended.</summary>
public enum ProjectileFate
{
    /// <summary>Without a trace.</summary>
    Removed,
    Exploded,
    Intercepted,
}
