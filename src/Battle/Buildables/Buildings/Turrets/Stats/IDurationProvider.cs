namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>The length of the current interval in a sequence. It is read anew each time, as boosts change it.</summary>
public interface IDurationProvider
{
    float DurationInS { get; }

    void MoveToNextDuration();
}
