using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>The rules of a Gauntlet run's deck.</summary>
public static class GauntletDeckManager
{
    public static List<GauntletDeckCard> CreateStarterDeck() =>
    [
        .. GauntletConstants.StarterDeckBuildings.Select(building => new GauntletDeckCard(building)),
        .. GauntletConstants.StarterDeckUnits.Select(unit => new GauntletDeckCard(unit)),
    ];

    /// <summary>Fills up a deck that is smaller than a hand with the buildings of the first deck that it lacks.</summary>
    public static void ApplyStarterFill(GauntletRunModel run)
    {
        foreach (BuildingKey building in GauntletConstants.StarterDeckBuildings)
        {
            if (run.Deck.Count >= GauntletConstants.VisibleHandSize)
                return;
            if (!run.Deck.Exists(card => card.Key.Equals(building)))
                run.Deck.Add(new GauntletDeckCard(building));
        }
    }
}
