using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

/// <summary>Tells what the player has received, for showing it. It grants nothing, and only what fits its kind is set.</summary>
public sealed record GauntletReward(GauntletRewardKind Kind, GauntletRewardContext Context)
{
    public GauntletDeckCard? Card { get; private init; }

    public int Coins { get; private init; }

    public int Credits { get; private init; }

    public GauntletShopOffer? HullOffer { get; private init; }

    public GauntletPerkOffer Perk { get; private init; }

    public static GauntletReward FromCard(GauntletDeckCard card, GauntletRewardContext context) => new(GauntletRewardKind.Card, context) { Card = card };

    public static GauntletReward FromCoins(int coins, GauntletRewardContext context) => new(GauntletRewardKind.Coins, context) { Coins = coins };

    public static GauntletReward FromHull(GauntletShopOffer hullOffer, GauntletRewardContext context) =>
        new(GauntletRewardKind.Hull, context) { HullOffer = hullOffer };

    public static GauntletReward FromCredits(int credits, GauntletRewardContext context) => new(GauntletRewardKind.Credits, context) { Credits = credits };

    public static GauntletReward FromHp(GauntletRewardContext context) => new(GauntletRewardKind.Hp, context);

    public static GauntletReward FromPerk(GauntletPerkOffer perk, GauntletRewardContext context) => new(GauntletRewardKind.Perk, context) { Perk = perk };

    public static GauntletReward FromLootOffer(GauntletLootBoxOffer offer) => offer.Clue switch
    {
        GauntletLootBoxClue.Coins => FromCoins(offer.HiddenCoins, GauntletRewardContext.Loot),
        GauntletLootBoxClue.Credits => FromCredits(offer.HiddenCredits, GauntletRewardContext.Loot),
        GauntletLootBoxClue.Hp => FromHp(GauntletRewardContext.Loot),
        GauntletLootBoxClue.Perk => FromPerk(offer.HiddenPerk, GauntletRewardContext.Loot),
        _ => FromCard(offer.HiddenCard!, GauntletRewardContext.Loot),
    };

    /// <summary>Whether the perk brings a card, which the vendor then shows.</summary>
    public static bool PerkNeedsVendorReveal(GauntletPerkType perk) => perk == GauntletPerkType.RandomBuildable;
}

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

/// <summary>Where a <see cref="GauntletReward"/> comes from.</summary>
public enum GauntletRewardContext
{
    Perk,
    Shop,
    Loot,
}
