using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils.Sorting;
using NSubstitute;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Tests.Utils;

public sealed class SorterTests
{
    [Fact]
    public void BuildingsStandInTheCampaignsOrderAndTheStationForSixDronesBeforeItsBiggerSister()
    {
        StaticData.Initialise();

        Assert.Equal(
            ["Artillery", "ShipTurret", "EngineeringBay4", "EngineeringBay6", "EngineeringBay8"],
            Sort(
                new BuildingUnlockedLevelSorter(),
                Wrap(Buildings.DroneStation8),
                Wrap(Buildings.DroneStation6),
                Wrap(Buildings.DroneStation4),
                Wrap(Buildings.ShipTurret, buildTimeInS: 4),
                Wrap(Buildings.Artillery, buildTimeInS: 20)));
    }

    private static IEnumerable<string> Sort(
        IBuildableSorter<IBuilding> sorter, params IBuildableWrapper<IBuilding>[] wrappers) =>
        sorter.Sort(wrappers).Select(wrapper => wrapper.Buildable.PrefabName);

    private static IBuildableWrapper<IBuilding> Wrap(BuildingKey key, float buildTimeInS = 0)
    {
        IBuilding building = Substitute.For<IBuilding>();
        building.Category.Returns(key.BuildingCategory);
        building.PrefabName.Returns(key.PrefabName);
        building.Name.Returns(key.PrefabName);
        building.BuildTimeInS.Returns(buildTimeInS);

        IBuildableWrapper<IBuilding> wrapper = Substitute.For<IBuildableWrapper<IBuilding>>();
        wrapper.Buildable.Returns(building);
        return wrapper;
    }
}
