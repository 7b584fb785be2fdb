using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.Fetchers;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests;

/// <summary>What the player wins or buys, with the game's real templates behind it.</summary>
public sealed class RewardTests : ContentFixture
{
    [Fact]
    public void LootShowsItselfInThePanelOfItsKind()
    {
        ItemDetailsGroupController panels = new()
        {
            BuildingDetails = Substitute.For<IComparableItemDetails<IBuilding>>(),
            UnitDetails = Substitute.For<IComparableItemDetails<IUnit>>(),
            HullDetails = Substitute.For<IComparableItemDetails<ICruiser>>(),
        };

        foreach (ILootItem item in StaticData.GetLevelLoot(2).Items.Concat(StaticData.GetLevelLoot(3).Items))
            panels.Show(item);

        ICruiser raptor = PrefabFactory.GetCruiserPrefab(Hulls.Raptor);
        IBuilding mortar = PrefabFactory.GetBuildingWrapperPrefab(Buildings.Mortar).Buildable;
        IUnit frigate = PrefabFactory.GetUnitWrapperPrefab(Units.Frigate).Buildable;
        panels.UnitDetails.Received(1).ShowItemDetails(frigate);
        panels.HullDetails.Received(1).ShowItemDetails(raptor);
        panels.BuildingDetails.Received(1).ShowItemDetails(mortar);
    }

    [Fact]
    public void AHullFromTheGauntletsShopComesWithItsOwnFullHealth()
    {
        GauntletRunModel run = GauntletRunModel.StartNewRun(exoIndex: 0, seed: 1);

        run.ApplyPurchasedHull(Hulls.Megalodon, bodykitIndex: -7);

        int health = (int)PrefabFactory.GetCruiserPrefab(Hulls.Megalodon).MaxHealth;
        Assert.Equal((health, health, -1), (run.MaxHullHp, run.CurrentHullHp, run.PlayerBodykitIndex));
    }
}
