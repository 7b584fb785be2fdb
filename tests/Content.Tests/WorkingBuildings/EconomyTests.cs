using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Variants;
using Ironwake.Data;
using Ironwake.Data.Economy;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Static;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests.WorkingBuildings;

public sealed class EconomyTests : BuildingFixture
{
    [Theory]
    [InlineData(1.5f, false, 3)]
    [InlineData(0.75f, false, 1)]
    [InlineData(2, true, 1)]
    public void AStationTakesBackExactlyWhatItGave(float multiplier, bool isQuickBuild, int drones)
    {
        ChooseVariant(Buildings.DroneStation, new StatVariant { DronesProvidedMultiplier = multiplier });
        Place<DroneStation>(Player, Buildings.DroneStation).Destroy();
        Assert.Equal(4, Player.DroneManager.NumOfDrones);

        DroneStation station = Place<DroneStation>(Player, Buildings.DroneStation);
        if (isQuickBuild)
            station.VariantIndex = StaticData.Variants.Index().First(each => each.Item.VariantNameStringKeyBase == "QuickBuild").Index;
        station.FinishConstruction();
        Assert.Equal(4 + drones, Player.DroneManager.NumOfDrones);

        station.Destroy();
        Assert.Equal(4, Player.DroneManager.NumOfDrones);
    }

    [Fact]
    public void UpgradesOfferWhatTheStationsGive()
    {
        Assert.All(DroneStationUpgrade.Tiers, tier => Assert.Equal(tier.Drones, Place<DroneStation>(Player, tier.Key).NumOfDronesProvided));
        Assert.Equal([Buildings.DroneStation8], DroneStationUpgrade.GetUpgradeKeys(4, key => key != Buildings.DroneStation6));
        Assert.Equal([1, 1, 2, 2, 4], new[] { 0, 1, 2, 3, 5 }.Select(DroneStationUpgrade.GetDiscountedDroneCost));
    }

    [Fact]
    public void ADroneFactoryStopsAtItsLimitAndLosesAllAtOnce()
    {
        DroneFactory factory = Build<DroneFactory>(Player, Buildings.DroneFactory);
        int interval = (int)(60 / factory.DronesPerMinute);
        Run(2 * interval + 1);
        Assert.Equal(6, Player.DroneManager.NumOfDrones);

        Run(factory.MaxDrones * interval);
        Assert.Equal(4 + factory.MaxDrones, Player.DroneManager.NumOfDrones);

        factory.Destroy();
        Assert.Equal(4, Player.DroneManager.NumOfDrones);
    }

    [Theory]
    [InlineData(GameMode.Campaign, true, 20, 0, 0)]
    [InlineData(GameMode.Skirmish, true, 0, 20, 0)]
    [InlineData(GameMode.Gauntlet, true, 0, 0, 20)]
    [InlineData(GameMode.Gauntlet, false, 0, 0, 0)]
    public void OnlyThePlayersMintPaysAndIntoTheWalletOfTheMode(GameMode mode, bool isRunning, int pending, int saved, int ofRun)
    {
        DataProvider.Initialise();
        GauntletRunModel run = DataProvider.GameModel.GauntletRun = new GauntletRunModel { RunInProgress = isRunning, Credits = 0 };
        DataProvider.GameModel.Credits = 0;
        PveKillCreditTracker.Reset();
        ApplicationModel.Mode = mode;

        Build<CreditGenerator>(Player, Buildings.CreditGenerator1);
        Build<CreditGenerator>(Enemy, Buildings.CreditGenerator1);
        Run(25);

        Assert.Equal((pending, saved, ofRun), (PveKillCreditTracker.PendingCredits, (int)DataProvider.GameModel.Credits, (int)run.Credits));
    }
}
