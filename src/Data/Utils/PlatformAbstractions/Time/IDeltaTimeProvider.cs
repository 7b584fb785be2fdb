namespace Ironwake.Utils.PlatformAbstractions.Time;

/// <summary>Knows how much game time the current tick stands for.</summary>
public interface IDeltaTimeProvider
{
    /// <summary>Seconds of game time; 0 while the game is paused.</summary>
    float DeltaTime { get; }
}
