namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>Hits along a line, at once.</summary>
public interface IBeamEmitter
{
    /// <summary>One strike, or one tick of a lasting beam.</summary>
    /// <param name="isSourceMirrored">Whether the shooter faces left.</param>
    void FireBeam(float angleInDegrees, bool isSourceMirrored);
}
