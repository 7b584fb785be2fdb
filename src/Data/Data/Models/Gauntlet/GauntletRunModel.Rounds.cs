using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

public sealed partial class GauntletRunModel
{
    /// <param name="exoIndex">The captain, by number.</param>
    public static GauntletRunModel StartNewRun(int exoIndex, int seed)
    {
        GauntletRunModel run = new()
        {
            RunInProgress = true,
            Round = 1,
            Seed = seed,
            Credits = GauntletConstants.StartingCredits,
            ExoIndex = exoIndex,
            PlayerHull = GauntletConstants.StartingHull,
            CurrentHullHp = GauntletConstants.StartingHullMaxHp,
            MaxHullHp = GauntletConstants.StartingHullMaxHp,
            CachedEpm = GauntletEnemyScale.GetEnemyPowerMultiplier(1),
            Deck = GauntletDeckManager.CreateStarterDeck(),
        };
        GauntletEconomy.SnapshotRoundStartWallet(run);
        return run;
    }

    /// <summary>
    /// Precedes a battle. A round that was left unfinished begins again in full, so the run goes back to how it entered it.
    /// </summary>
    public void BeginRound()
    {
        if (_roundStart is not null)
            TakeBelongingsOf(_roundStart);

        IsBetweenRounds = false;
        GauntletEconomy.SnapshotRoundStartWallet(this);
        _roundStart = new GauntletRunModel();
        _roundStart.TakeBelongingsOf(this);
    }

    /// <summary>Follows a victory.</summary>
    public void AdvanceRound()
    {
        _roundStart = null;
        InterstitialStep = GauntletInterstitialStep.Perk;
        GauntletEconomy.ApplyEndOfRoundIncome(this);
        Round++;
        CachedEpm = GauntletEnemyScale.GetEnemyPowerMultiplier(Round);
        GauntletDeckManager.ApplyStarterFill(this);
        RestoreFullHullHealth();
        GauntletEconomy.SnapshotRoundStartWallet(this);
    }

    public void RestoreFullHullHealth()
    {
        if (MaxHullHp < 1)
            MaxHullHp = GauntletEconomy.GetHullMaxHp(PlayerHull);
        CurrentHullHp = MaxHullHp;
    }

    /// <param name="bodykitIndex">The skin, or -1 for none.</param>
    public void ApplyPurchasedHull(HullKey hull, int bodykitIndex)
    {
        PlayerHull = hull;
        PlayerBodykitIndex = Math.Max(-1, bodykitIndex);
        MaxHullHp = GauntletEconomy.GetHullMaxHp(hull);
        RestoreFullHullHealth();
    }

    /// <summary>Takes a perk. Those that don't work at once count from the next round or battle on.</summary>
    public void ApplyPerk(GauntletPerkEntry perk)
    {
        Perks.Add(perk);
        int amount = GauntletPerkCatalog.GetWalletAmount(perk.PerkType, perk.Grade);
        switch (perk.PerkType)
        {
            case GauntletPerkType.CoinsNow:
                GauntletEconomy.GrantCoins(this, amount);
                break;
            case GauntletPerkType.CreditsNow:
                GauntletEconomy.GrantCredits(this, amount);
                break;
            case GauntletPerkType.RandomBuildable:
                HasRandomBuildablePerk = true;
                break;
        }
    }

    public void EndRun() => RunInProgress = false;

    /// <summary>All that a battle can change.</summary>
    private void TakeBelongingsOf(GauntletRunModel other)
    {
        Credits = other.Credits;
        Coins = other.Coins;
        CurrentHullHp = other.CurrentHullHp;
        MaxHullHp = other.MaxHullHp;
        HasRandomBuildablePerk = other.HasRandomBuildablePerk;
        Deck = [.. other.Deck];
        Perks = [.. other.Perks];
    }
}
