namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>All that a barrel needs to know of its weapon.</summary>
public interface ITurretStats : IBasicTurretStats
{
    /// <summary>From 0 to 1, where every shot goes where it was aimed.</summary>
    float Accuracy { get; }

    float TurretRotateSpeedInDegrees { get; }

    bool IsInBurst { get; }

    int BurstSize { get; }

    /// <summary>
    /// Makes the shot that is counted next the last one of the burst. The reload after it is shorter for the shots
    /// that were not fired.
    /// </summary>
    void BreakOffBurst();
}
