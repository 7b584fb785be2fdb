namespace Ironwake.Buildables.Buildings.Turrets.Stats;

/// <summary>All that a barrel needs to know of its weapon.</summary>
public interface ITurretStats : IBasicTurretStats
{
    /// <summary>From 0 to 1, where every shot goes where it was aimed.</summary>
    float Accuracy { get; }

    float TurretRotateSpeedInDegrees { get; }

    bool IsInBurst { get; }

    int BurstSize { get; }
}
