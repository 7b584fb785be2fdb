using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>The wallet and the prices of a Gauntlet run. A run that has ended earns nothing.</summary>
public static partial class GauntletEconomy
{
    public static event EventHandler? WalletChanged;

    public static void GrantCredits(GauntletRunModel run, int amount) => Grant(run, coins: 0, credits: amount);

    public static void GrantCoins(GauntletRunModel run, int amount) => Grant(run, coins: amount, credits: 0);

    /// <summary>Pays what the perks earn in every round.</summary>
    public static void ApplyEndOfRoundIncome(GauntletRunModel run) => Grant(
        run,
        GauntletPerkCatalog.GetStackedWalletGrant(run, GauntletPerkType.CoinsPerRound),
        GauntletPerkCatalog.GetStackedWalletGrant(run, GauntletPerkType.CreditsPerRound));

    /// <summary>Remembers the wallet; whoever loses the round gets it back.</summary>
    public static void SnapshotRoundStartWallet(GauntletRunModel run)
    {
        run.BankedCredits = run.Credits;
        run.BankedCoins = run.Coins;
    }

    public static void BankWalletOnAbandon(GauntletRunModel run) => SnapshotRoundStartWallet(run);

    public static void BankWalletOnDeath(GauntletRunModel run)
    {
        run.Credits = run.BankedCredits;
        run.Coins = run.BankedCoins;
    }

    private static void Grant(GauntletRunModel run, int coins, int credits)
    {
        if (!run.RunInProgress || (coins <= 0 && credits <= 0))
            return;

        run.Coins += Math.Max(0, coins);
        run.Credits += Math.Max(0, credits);
        WalletChanged?.Invoke(null, EventArgs.Empty);
    }
}
