using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Drones;
using Ironwake.Cruisers.Drones.Feedback;
using Ironwake.Engine.Tests;
using Ironwake.Utils.Factories;
using NSubstitute;

namespace Ironwake.Tests.Buildables;

public sealed class RepairManagerTests : HostFixture
{
    private const float Step = 0.02f;

    private readonly DroneManager _droneManager = new() { NumOfDrones = 2 };
    private readonly ICruiser _cruiser = Substitute.For<ICruiser>();
    private readonly DroneFeedbackFactory _feedbacks =
        Substitute.For<DroneFeedbackFactory>(new SpawnPositionFinder(0), Substitute.For<IDroneFactory>(), Faction.Blues);

    private readonly RepairManager _repairs;
    private readonly TestBuilding _building;

    public RepairManagerTests()
    {
        DroneConsumerProvider drones = new(_droneManager);
        _cruiser.DroneConsumerProvider.Returns(drones);
        _cruiser.RepairCommand.Returns(new RepairCommand(_ => { }, () => false, _cruiser));
        _repairs = new RepairManager(_feedbacks, drones, _cruiser);

        _building = BuildableTemplates.Create(new TestBuilding());
        _building.Activate(_cruiser, Substitute.For<ICruiser>(), new CruiserSpecificFactories { DroneFeedbackFactory = _feedbacks });
        _building.StartConstruction();
        _cruiser.BuildingStarted += Raise.EventWith(new BuildingStartedEventArgs(_building));
    }

    [Fact]
    public void DronesRepairABuildingOnceItIsCompleteAndDamaged()
    {
        IDroneConsumer repair = _repairs.GetDroneConsumer(_building);
        Assert.Equal(DroneConsumerState.Idle, repair.State);

        _building.FinishConstruction();
        Assert.Equal(DroneConsumerState.Idle, repair.State);

        _building.TakeDamage(50, null);
        Assert.NotEqual(DroneConsumerState.Idle, repair.State);

        _repairs.Repair(Step);
        Assert.Equal(50 + 2 * repair.NumOfDrones * Step * 100 / 40, _building.Health, 0.001f);

        _repairs.Repair(60);
        Assert.Equal(100, _building.Health);
        Assert.Equal(DroneConsumerState.Idle, repair.State);
    }

    [Fact]
    public void RepairWithoutEffectSetsTheDronesFree()
    {
        _building.FinishConstruction();
        _building.TakeDamage(50, null);
        _building.Freeze();
        IDroneConsumer repair = _repairs.GetDroneConsumer(_building);

        for (int i = 0; i < 4; i++)
            _repairs.Repair(Step);
        Assert.NotEqual(DroneConsumerState.Idle, repair.State);

        _repairs.Repair(Step);
        Assert.Equal(DroneConsumerState.Idle, repair.State);
    }

    [Fact]
    public void ADestroyedBuildingFreesItsDrones()
    {
        _building.FinishConstruction();
        _building.TakeDamage(50, null);

        _building.Destroy();

        Assert.Empty(_droneManager.DroneConsumers);
        Assert.Throws<ArgumentException>(() => _repairs.GetDroneConsumer(_building));
    }
}
