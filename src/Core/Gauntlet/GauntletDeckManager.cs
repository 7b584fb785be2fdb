using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;

namespace Ironwake.Gauntlet;

/// <summary>The rules of a run's deck. Its first cards are the hand; the overflow behind them moves up as those are used.</summary>
public static class GauntletDeckManager
{
    private const int HandSize = GauntletConstants.VisibleHandSize;

    public static List<GauntletDeckCard> CreateStarterDeck() =>
    [
        .. GauntletConstants.StarterDeckBuildings.Select(building => new GauntletDeckCard(building)),
        .. GauntletConstants.StarterDeckUnits.Select(unit => new GauntletDeckCard(unit)),
    ];

    public static IReadOnlyList<GauntletDeckCard> GetVisibleHand(GauntletRunModel run) => [.. run.Deck.Take(HandSize)];

    public static IReadOnlyList<GauntletDeckCard> GetOpeningHand(GauntletRunModel run) => GetVisibleHand(run);

    public static int GetOverflowCount(GauntletRunModel run) => Math.Max(0, run.Deck.Count - HandSize);

    public static IReadOnlyList<GauntletDeckCard> GetOverflow(GauntletRunModel run) => [.. run.Deck.Skip(HandSize)];

    public static bool IsInHand(GauntletRunModel run, int deckIndex) => deckIndex < HandSize && IsInDeck(run, deckIndex);

    public static bool HasBuilding(GauntletRunModel run, BuildingKey building) =>
        run.Deck.Exists(card => card.IsBuilding && card.PrefabName == building.PrefabName);

    public static void AddCard(GauntletRunModel run, GauntletDeckCard card) => run.Deck.Add(card);

    public static bool ConsumeCard(GauntletRunModel run, int deckIndex)
    {
        if (!IsInDeck(run, deckIndex))
            return false;

        run.Deck.RemoveAt(deckIndex);
        return true;
    }

    /// <summary>Moves the cards at these places to the front, in this order. They must make a whole hand; any more are ignored.</summary>
    public static bool SetOpeningHand(GauntletRunModel run, IReadOnlyList<int> sourceIndices)
    {
        int size = Math.Min(HandSize, run.Deck.Count);
        int[] hand = [.. sourceIndices.Take(size).Where(index => IsInDeck(run, index)).Distinct()];
        if (size == 0 || hand.Length < size)
            return false;

        GauntletDeckCard[] reordered = [.. hand.Union(Enumerable.Range(0, run.Deck.Count)).Select(index => run.Deck[index])];
        run.Deck.Clear();
        run.Deck.AddRange(reordered);
        return true;
    }

    public static bool SwapIntoOpeningHand(GauntletRunModel run, int deckIndex, int openingSlot)
    {
        if (!IsInDeck(run, deckIndex) || !IsInHand(run, openingSlot))
            return false;

        (run.Deck[deckIndex], run.Deck[openingSlot]) = (run.Deck[openingSlot], run.Deck[deckIndex]);
        return true;
    }

    public static void ShuffleOverflow(GauntletRunModel run, SeededRandom random) => random.Shuffle(run.Deck, from: HandSize);

    public static void PrepareRoundStart(GauntletRunModel run, SeededRandom random) => ShuffleOverflow(run, random);

    /// <summary>Fills up a deck that is smaller than a hand with the buildings of the first deck that it lacks.</summary>
    public static void ApplyStarterFill(GauntletRunModel run)
    {
        foreach (BuildingKey building in GauntletConstants.StarterDeckBuildings)
        {
            if (run.Deck.Count < HandSize && !HasBuilding(run, building))
                AddCard(run, new GauntletDeckCard(building) { WasGiven = true });
        }
    }

    public static void FillToMinimumHandSize(GauntletRunModel run) => ApplyStarterFill(run);

    private static bool IsInDeck(GauntletRunModel run, int deckIndex) => deckIndex >= 0 && deckIndex < run.Deck.Count;
}
