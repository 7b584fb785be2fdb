using Ironwake.Projectiles.Beams;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>A laser, and where it points.</summary>
internal sealed record LaserStats(LaserEmitter Laser, float AngleInDegrees, bool IsSourceMirrored);

/// <summary>A laser that fires for as long as its target stands complete.</summary>
internal sealed record LaserTest<T>(LaserStats LaserStats, T Target) where T : IBuildable
{
    public LaserTest(LaserEmitter laser, T target, float angleInDegrees, bool isSourceMirrored)
        : this(new LaserStats(laser, angleInDegrees, isSourceMirrored), target)
    {
    }

    public void FireOrCease()
    {
        if (Target.BuildableState != BuildableState.Completed || Target.IsDestroyed)
            LaserStats.Laser.StopLaser();
        else
            LaserStats.Laser.FireBeam(LaserStats.AngleInDegrees, LaserStats.IsSourceMirrored);
    }
}
