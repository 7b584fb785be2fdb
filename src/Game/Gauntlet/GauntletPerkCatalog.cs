namespace Ironwake.Gauntlet;

/// <summary>What the perks of a Gauntlet run do.</summary>
public static class GauntletPerkCatalog
{
    /// <summary>The coins or credits that a perk pays; nothing for perks of another kind.</summary>
    public static int GetWalletAmount(GauntletPerkType perk, GauntletGrade grade)
    {
        // For common, rare, epic and legendary perks.
        ReadOnlySpan<int> amounts = perk switch
        {
            GauntletPerkType.CoinsNow => [2, 6, 10, 20],
            GauntletPerkType.CoinsPerRound => [1, 2, 3, 5],
            GauntletPerkType.CreditsNow => [30, 90, 180, 360],
            GauntletPerkType.CreditsPerRound => [6, 18, 30, 60],
            _ => [0, 0, 0, 0],
        };
        return amounts[(int)grade];
    }
}
