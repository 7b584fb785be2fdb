using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Content.Tests;

/// <summary>What follows from who commands a cruiser, and from where the battle is simulated.</summary>
public sealed class SideTests : CruiserFixture
{
    [Theory]
    [InlineData(Faction.Blues, Commander.Computer, false)]
    [InlineData(Faction.Reds, Commander.Computer, false)]
    [InlineData(Faction.Blues, Commander.Remote, true)]
    public void PeopleRepairTheirHullsAndTheComputerDoesNot(Faction ownFaction, Commander opponent, bool isEnemyRepaired)
    {
        Start(role: new BattleRole(ownFaction, opponent, IsSimulating: true));
        Player.TakeDamage(100, null);
        Enemy.TakeDamage(100, null);

        Assert.Equal(Player.Status.NumOfDrones.Value, Player.Status.GetRepairDrones(Player).Value);
        Assert.Equal(isEnemyRepaired, Enemy.Status.GetRepairDrones(Enemy).Value > 0);
    }

    [Fact]
    public void ADeviceThatDoesNotSimulateAssignsNoDrones()
    {
        Start(role: new BattleRole(Faction.Reds, Commander.Remote, IsSimulating: false));
        IBuilding station = Player.ConstructBuilding(
            PrefabFactory.GetBuildingWrapperPrefab(Buildings.DroneStation), Player.SlotAccessor.GetAllSlots(SlotType.Utility)[0]);
        station.ToggleDroneConsumerFocusCommand.Execute();
        Run(1);

        Assert.Equal((0, BuildableState.NotStarted), (station.DroneConsumer!.NumOfDrones, station.BuildableState));
        Assert.Equal(Player.NumOfDrones, Player.Status.NumOfDrones.Value);
    }
}
