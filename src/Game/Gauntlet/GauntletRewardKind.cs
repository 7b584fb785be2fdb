namespace Ironwake.Gauntlet;

/// <summary>What a <see cref="GauntletReward"/> is.</summary>
public enum GauntletRewardKind
{
    Card,
    Coins,
    Hull,
    Credits,
    Hp,
    Perk,
}
