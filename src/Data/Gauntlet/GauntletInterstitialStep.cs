namespace Ironwake.Gauntlet;

/// <summary>What the player does between two rounds, in this order.</summary>
public enum GauntletInterstitialStep
{
    Perk = 0,
    Shop = 1,
    Sort = 2,

    /// <summary>Nothing is left but to go on or to leave.</summary>
    Gate = 3,
}
