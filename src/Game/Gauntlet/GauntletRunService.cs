using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>Begins, advances and ends runs. It saves nothing; its callers do.</summary>
public static class GauntletRunService
{
    public static GauntletRunModel StartNewRun(int exoIndex) => GauntletRunModel.StartNewRun(exoIndex, GauntletSeeds.FromClock());

    public static GauntletRunModel StartRunAtRound(int exoIndex, int round) => GauntletRunSeeder.CreateRunAtRound(exoIndex, round);

    /// <summary>The given run if it is in progress, else a new one.</summary>
    public static GauntletRunModel EnsureActiveRun(GauntletRunModel? run, int exoIndex, int round) =>
        HasActiveRun(run) ? run : StartRunAtRound(exoIndex, round);

    public static bool HasActiveRun([NotNullWhen(true)] GauntletRunModel? run) => run is { RunInProgress: true };

    public static void HandleBattleComplete(GauntletRunModel? run, bool wasVictory)
    {
        if (!HasActiveRun(run))
            return;

        if (wasVictory)
        {
            run.AdvanceRound();
        }
        else
        {
            GauntletEconomy.BankWalletOnDeath(run);
            run.EndRun();
        }
    }

    public static void AbandonBetweenRounds(GauntletRunModel run)
    {
        GauntletEconomy.BankWalletOnAbandon(run);
        run.EndRun();
    }

    /// <summary>Gives up what the round has earned. The run goes on.</summary>
    public static void ForfeitMidBattleRound(GauntletRunModel run) => GauntletEconomy.BankWalletOnDeath(run);
}
