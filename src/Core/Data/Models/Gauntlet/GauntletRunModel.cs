using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Gauntlet;

namespace Ironwake.Data.Models.Gauntlet;

/// <summary>A run of Gauntlet battles, from its first round until another run takes its place.</summary>
public sealed class GauntletRunModel : ISavedModel
{
    /// <summary>The run as it entered the round that is being fought; missing between rounds.</summary>
    private GauntletRunModel? _roundStart;

    /// <summary>False once the run has ended; the rest stays readable.</summary>
    public bool RunInProgress { get; set; }

    /// <summary>Counted from 1.</summary>
    public int Round { get; set; }

    /// <summary>True until this round's battle begins: a run that is resumed before goes back to the perks and the shop.</summary>
    public bool IsBetweenRounds => _roundStart is null;

    /// <summary>How far the player has come on the way to this round. There is no way back.</summary>
    public GauntletInterstitialStep InterstitialStep { get; set; }

    public int Seed { get; set; }

    /// <summary>The run's own credits, for cards.</summary>
    public int Credits { get; set; }

    /// <summary>The run's own coins, for hulls.</summary>
    public int Coins { get; set; }

    /// <summary>The credits at the start of the round.</summary>
    public int BankedCredits { get; set; }

    /// <summary>The coins at the start of the round.</summary>
    public int BankedCoins { get; set; }

    /// <summary>The captain, by number.</summary>
    public int ExoIndex { get; set; }

    public HullKey? PlayerHull { get; set; }

    /// <summary>The skin of the hull, or -1 for none.</summary>
    public int PlayerBodykitIndex { get; set; } = GauntletConstants.NoBodykitIndex;

    public int CurrentHullHp { get; set; }

    /// <summary>Below 1 until it is known.</summary>
    public int MaxHullHp { get; set; }

    /// <summary>Whether the player took the perk that adds a random building or unit.</summary>
    public bool HasRandomBuildablePerk { get; set; }

    /// <summary>By what the enemy's power is multiplied in this round.</summary>
    public float CachedEpm { get; set; }

    public List<GauntletDeckCard> Deck { get; private set; } = [];

    public List<GauntletPerkEntry> Perks { get; private set; } = [];

    /// <summary>Drops the cards, hull and skin that the catalogue lacks, so that the run can go on without them.</summary>
    public void Validate()
    {
        Deck.RemoveAll(card => card.BuildingKey is { } building
            ? !StaticPrefabKeys.Buildings.AllKeys.Contains(building)
            : !StaticPrefabKeys.Units.AllKeys.Contains(card.UnitKey));
        if (!StaticPrefabKeys.Hulls.AllKeys.Contains(PlayerHull))
            PlayerHull = GauntletConstants.StartingHull;
        if (PlayerBodykitIndex < 0 || PlayerBodykitIndex >= StaticData.Bodykits.Count)
            PlayerBodykitIndex = GauntletConstants.NoBodykitIndex;

        if (RunInProgress)
            Round = Math.Max(1, Round);

        // Nobody may leave the harbour without a card.
        if (Deck.Count == 0)
            GauntletDeckManager.ApplyStarterFill(this);

        _roundStart?.Validate();
    }

    public void OnLoaded()
    {
        if (!Enum.IsDefined(InterstitialStep))
            InterstitialStep = GauntletInterstitialStep.Sort;

        Deck ??= [];
        Perks ??= [];
        Perks.RemoveAll(perk => perk is not null && !Enum.IsDefined(perk.PerkType));
    }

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
        PlayerBodykitIndex = Math.Max(GauntletConstants.NoBodykitIndex, bodykitIndex);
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

/// <summary>A perk that the player took.</summary>
public sealed record GauntletPerkEntry(GauntletPerkType PerkType, GauntletGrade Grade);
