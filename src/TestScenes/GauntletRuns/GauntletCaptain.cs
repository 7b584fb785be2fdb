using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Cruisers.Orders;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Gauntlet;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.GauntletRuns;

/// <summary>
/// A sensible player of the Gauntlet: a turret against each kind of raider, then income, then guns for the boss, and
/// then the rest. It saves up for the most urgent card of its hand.
/// </summary>
internal static class GauntletCaptain
{
    /// <summary>Kept from the shop, for the next round's first cards.</summary>
    private const int ReserveCredits = 250;

    private enum Urgency
    {
        MissingDefence,
        Income,
        Gun,
        Weapon,
        Spare,
    }

    public static void Think(GauntletRunModel run, Cruiser cruiser, GauntletPlacementService placement)
    {
        List<(int Index, GauntletDeckCard Card)> hand = [.. GauntletDeckManager.GetVisibleHand(run).Index()];
        List<(int Index, GauntletDeckCard Card)> playable = [.. hand.Where(held => !held.Card.IsBuilding || Helper.FindSlot(cruiser, held.Card.Key) is not null)];

        // What fits nowhere makes room for the next card, and a whole hand of it for a new hand.
        if (playable.Count < hand.Count && (playable.Count == 0 || GauntletDeckManager.GetOverflowCount(run) > 0))
        {
            placement.SelectHandCard(hand.Except(playable).First().Index);
            placement.TrySellSelectedHandCard();
            return;
        }

        (int index, GauntletDeckCard? card) = playable
            .OrderBy(held => Judge(held.Card, cruiser.BuildingMonitor.AliveBuildings))
            .ThenBy(held => GauntletPlacementService.GetPlacementCost(held.Card))
            .FirstOrDefault();
        if (card is null || !placement.CanAfford(card))
            return;

        placement.SelectHandCard(index);
        if (card.IsBuilding)
            FactoryProvider.Orders.PlaceBuilding(Helper.FindSlot(cruiser, card.Key)!, PrefabFactory.GetBuildingWrapperPrefab(card.Key));
        else
            placement.TryPlaceSelectedUnit();
    }

    /// <summary>Takes the best perk, buys the weapons that it can spare the credits for, and takes the most urgent cards in hand.</summary>
    public static void SpendShoreLeave(GauntletRunModel run)
    {
        GauntletLootBoxSystem.ApplyPerkChoice(
            run, GauntletPerkCatalog.GeneratePerkOffers(run.Round, GauntletSeeds.PerkOffers(run), run).MaxBy(offer => offer.Grade));
        foreach (GauntletShopOffer offer in GauntletShopSystem.RollOffers(run, GauntletSeeds.ShopOffers(run)))
        {
            if (offer.IsHull || Judge(offer.Card, []) is Urgency.Spare or Urgency.Income || run.Credits - offer.CreditPrice < ReserveCredits)
                continue;

            run.Credits -= offer.CreditPrice;
            GauntletDeckManager.AddCard(run, offer.Card);
        }

        GauntletDeckManager.SetOpeningHand(run, [.. Enumerable.Range(0, run.Deck.Count).OrderBy(index => Judge(run.Deck[index], []))]);
        GauntletDeckManager.PrepareRoundStart(run, GauntletSeeds.RoundStart(run));
    }

    private static Urgency Judge(GauntletDeckCard card, IReadOnlyList<IBuilding> standing)
    {
        if (!card.IsBuilding)
            return Urgency.Weapon;

        IBuilding building = PrefabFactory.GetBuildingWrapperPrefab(card.Key).Buildable;
        IEnumerable<TargetType> covered = standing.Where(own => own.Category == BuildingCategory.Defence).SelectMany(own => own.AttackCapabilities);
        return building switch
        {
            { Category: BuildingCategory.Defence } when building.AttackCapabilities.Except(covered).Any() => Urgency.MissingDefence,
            CreditGenerator => Urgency.Income,
            { Category: BuildingCategory.Offence } => Urgency.Gun,
            { AttackCapabilities.Count: > 0 } => Urgency.Weapon,
            _ => Urgency.Spare,
        };
    }
}
