using Ironwake.Buildables.Buildings.Turrets.Stats;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers.FireInterval;

/// <summary>A single interval that somebody else knows the length of.</summary>
public sealed class DurationProvider(Func<float> durationInS) : IDurationProvider
{
    public float DurationInS => durationInS();

    public void MoveToNextDuration() { }
}
