using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>Rolls what crates hide and what cards the shop sells, and hands over the crate that is chosen.</summary>
public static class GauntletLootBoxSystem
{
    public const int CrateCount = 3;

    // The rest hold cards.
    private const float CoinCrateChance = 0.16f;
    private const float CreditCrateChance = 0.1f;
    private const float HpCrateChance = 0.1f;
    private const float PerkCrateChance = 0.1f;

    private const int RoundsPerExtraCoin = 8;
    private const int LeastCredits = 15;
    private const int ExtraCreditsPerRound = 3;
    private const int MaxRepeats = 48;

    // In the order of their clues.
    private static readonly BuildableKey[][] CardPools =
    [
        [Buildings.ShipTurret, Buildings.AirTurret, Buildings.Mortar, Buildings.SamSite, Buildings.CIWS, Buildings.FlakTurret],
        [Buildings.DroneStation, Buildings.CreditGenerator1, Buildings.CreditGenerator2],
        [Buildings.Artillery, Buildings.LasCannon, Buildings.RocketLauncher, Buildings.Cannon],
        [Buildings.ShieldGenerator, Buildings.StealthGenerator, Buildings.LocalBooster],
        [Buildings.Broadsides, Buildings.UltraCIWS, Buildings.RailCannon, Buildings.GlobeShield],
        [Units.Fighter, Units.Bomber],
        [Units.AttackBoat],
    ];

    public static IReadOnlyList<GauntletLootBoxOffer> RollPreBossOffers(GauntletRunModel run, SeededRandom random, int crateCount = CrateCount) =>
        [.. Enumerable.Range(0, Math.Clamp(crateCount, 1, CrateCount)).Select(_ => RollOne(run, random))];

    public static GauntletLootBoxOffer RollOne(GauntletRunModel run, SeededRandom random) => random.NextDouble() switch
    {
        < CoinCrateChance => GauntletLootBoxOffer.CreateCoins(RollHiddenCoinAmount(run.Round, random)),
        < CoinCrateChance + CreditCrateChance => GauntletLootBoxOffer.CreateCredits(RollHiddenCreditAmount(run.Round, random)),
        < CoinCrateChance + CreditCrateChance + HpCrateChance => GauntletLootBoxOffer.CreateHp(),
        < CoinCrateChance + CreditCrateChance + HpCrateChance + PerkCrateChance =>
            GauntletLootBoxOffer.CreatePerk(GauntletPerkCatalog.RollOne(run.Round, random, run)),
        _ => RollCardCrate(run.Round, random),
    };

    public static int RollHiddenCoinAmount(int round, SeededRandom random) => 1 + random.Next(Math.Max(2, round / RoundsPerExtraCoin + 1));

    /// <summary>At most twice the least.</summary>
    public static int RollHiddenCreditAmount(int round, SeededRandom random)
    {
        int least = LeastCredits + ExtraCreditsPerRound * round;
        return random.Next(least, 2 * least + 1);
    }

    public static GauntletDeckCard RollRevealedCard(int round, SeededRandom random) => RollCardCrate(round, random).HiddenCard!;

    /// <param name="clue">One that isn't of cards counts as defensive.</param>
    public static GauntletDeckCard RollCardForClue(int round, GauntletLootBoxClue clue, SeededRandom random) =>
        RollFrom(CardPools.ElementAtOrDefault((int)clue) ?? CardPools[0], round, random);

    /// <param name="usedBaseItems">What not to deal again; the card joins them.</param>
    public static GauntletDeckCard RollUniqueRevealedCard(int round, SeededRandom random, ISet<string> usedBaseItems)
    {
        for (int i = 0; i < MaxRepeats; i++)
        {
            GauntletDeckCard card = RollRevealedCard(round, random);
            if (usedBaseItems.Add(card.BaseItemId))
                return card;
        }

        return RollUnusedFromPools(round, random, usedBaseItems);
    }

    /// <summary>Repeats one only if all have been used.</summary>
    public static GauntletDeckCard RollUnusedFromPools(int round, SeededRandom random, ISet<string> usedBaseItems)
    {
        GauntletGrade grade = GauntletRarityRoller.RollGrade(round, random);
        BuildableKey[] unused = [.. CardPools.SelectMany(pool => pool).Where(key => !usedBaseItems.Contains(GauntletDeckCard.BaseItemIdFor(key)))];
        GauntletDeckCard card = unused.Length > 0 ? GauntletVariantRules.RollCard(random.Pick(unused), grade, random) : RollRevealedCard(round, random);
        usedBaseItems.Add(card.BaseItemId);
        return card;
    }

    public static BuildingCategory? ToBuildingCategory(GauntletLootBoxClue clue) => clue switch
    {
        GauntletLootBoxClue.Defensive => BuildingCategory.Defence,
        GauntletLootBoxClue.Factory => BuildingCategory.Factory,
        GauntletLootBoxClue.Offensive => BuildingCategory.Offence,
        GauntletLootBoxClue.Tactical => BuildingCategory.Tactical,
        GauntletLootBoxClue.Ultra => BuildingCategory.Ultra,
        _ => null,
    };

    public static void ApplyChoice(GauntletRunModel run, GauntletLootBoxOffer chosen, Cruiser playerCruiser)
    {
        GauntletEconomy.GrantCoins(run, chosen.HiddenCoins);
        GauntletEconomy.GrantCredits(run, chosen.HiddenCredits);
        if (chosen.IsHp)
            GauntletLootHpRestorer.Apply(run, playerCruiser);
        if (chosen.IsPerk)
            GauntletPerks.TakeInBattle(run, chosen.HiddenPerk, playerCruiser);
        if (chosen.HiddenCard is { } card)
            GauntletDeckManager.AddCard(run, card);
    }

    public static void ApplyPerkChoice(GauntletRunModel run, GauntletPerkOffer perk)
    {
        run.ApplyPerk(perk.ToEntry());
        if (perk.PerkType == GauntletPerkType.RandomBuildable)
            GauntletRandomBuildableGrant.Grant(run);
    }

    private static GauntletLootBoxOffer RollCardCrate(int round, SeededRandom random)
    {
        GauntletLootBoxClue clue = (GauntletLootBoxClue)random.Next(CardPools.Length);
        return new GauntletLootBoxOffer(clue, RollCardForClue(round, clue, random));
    }

    private static GauntletDeckCard RollFrom(BuildableKey[] pool, int round, SeededRandom random)
    {
        GauntletGrade grade = GauntletRarityRoller.RollGrade(round, random);
        return GauntletVariantRules.RollCard(random.Pick(pool), grade, random);
    }
}

/// <summary>A closed crate, and what it hides.</summary>
public sealed record GauntletLootBoxOffer(GauntletLootBoxClue Clue, GauntletDeckCard? HiddenCard = null)
{
    public int HiddenCoins { get; private init; }

    public int HiddenCredits { get; private init; }

    public GauntletPerkOffer HiddenPerk { get; private init; }

    public bool IsCoins => Clue == GauntletLootBoxClue.Coins;

    public bool IsCredits => Clue == GauntletLootBoxClue.Credits;

    public bool IsHp => Clue == GauntletLootBoxClue.Hp;

    public bool IsPerk => Clue == GauntletLootBoxClue.Perk;

    public bool IsCard => HiddenCard is not null;

    public static GauntletLootBoxOffer CreateCoins(int hiddenCoins) => new(GauntletLootBoxClue.Coins) { HiddenCoins = hiddenCoins };

    public static GauntletLootBoxOffer CreateCredits(int hiddenCredits) => new(GauntletLootBoxClue.Credits) { HiddenCredits = hiddenCredits };

    public static GauntletLootBoxOffer CreateHp() => new(GauntletLootBoxClue.Hp);

    public static GauntletLootBoxOffer CreatePerk(GauntletPerkOffer hiddenPerk) => new(GauntletLootBoxClue.Perk) { HiddenPerk = hiddenPerk };
}

/// <summary>What a closed crate tells of its contents. The first seven are families of cards.</summary>
public enum GauntletLootBoxClue
{
    Defensive,
    Factory,
    Offensive,
    Tactical,
    Ultra,
    Aircraft,
    Ship,
    Coins,
    Credits,
    Hp,
    Perk,
}

/// <summary>What a repair crate does for the cruiser and everything on it.</summary>
public static class GauntletLootHpRestorer
{
    public const float MaxRestoreFraction = 0.5f;

    public static void Apply(GauntletRunModel run, Cruiser playerCruiser)
    {
        playerCruiser.TryRestoreHealthFraction(MaxRestoreFraction);
        foreach (Slot slot in playerCruiser.SlotAccessor.GetEverySlot())
        {
            if (slot.Building.Value is Target building && building.IsAlive())
                building.TryRestoreHealthFraction(MaxRestoreFraction);
        }

        run.CurrentHullHp = (int)MathF.Round(playerCruiser.Health);
        run.MaxHullHp = (int)MathF.Round(playerCruiser.MaxHealth);
    }
}
