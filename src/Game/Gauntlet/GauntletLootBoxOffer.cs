using Ironwake.Data.Models.Gauntlet;

namespace Ironwake.Gauntlet;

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
