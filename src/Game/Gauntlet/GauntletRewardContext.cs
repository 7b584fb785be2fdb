namespace Ironwake.Gauntlet;

/// <summary>Where a <see cref="GauntletReward"/> comes from.</summary>
public enum GauntletRewardContext
{
    Perk,
    Shop,
    Loot,
}
