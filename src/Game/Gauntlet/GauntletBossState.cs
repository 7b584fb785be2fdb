namespace Ironwake.Gauntlet;

/// <summary>Where the boss of a round stands.</summary>
public enum GauntletBossState
{
    WaitingForWaves,
    UnfurlingFromStart,
    AnimatingIn,
    Stationary,
    Active,
    Destroyed,
}
