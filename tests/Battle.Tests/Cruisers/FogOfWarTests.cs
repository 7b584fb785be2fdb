/*
 * Tests when fog lies over a cruiser. The manager shows it if it started with fog or an own
 * building makes it, and hides it while an enemy unit or building pierces it. The test raises
 * completions through substitute monitors and destruction on the targets themselves, then reads
 * the fog's visibility after the steps that matter.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.Utils.PlatformAbstractions;
using NSubstitute;

namespace Ironwake.Tests.Cruisers;

public sealed class FogOfWarTests
{
    private readonly IStageObject _fog = Substitute.For<IStageObject>();
    private readonly ICruiserBuildingMonitor _ownBuildings = Substitute.For<ICruiserBuildingMonitor>();
    private readonly ICruiserBuildingMonitor _enemyBuildings = Substitute.For<ICruiserBuildingMonitor>();
    private readonly ICruiserUnitMonitor _enemyUnits = Substitute.For<ICruiserUnitMonitor>();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FogLiesWhileItIsMadeAndNobodySeesThrough(bool startsWithFog)
    {
        FogOfWarManager manager = new(_fog, _ownBuildings, _enemyBuildings, _enemyUnits, startsWithFog);
        manager.ActivateStartingFog();
        Assert.Equal(startsWithFog, _fog.IsVisible);

        // The substitute implements both interfaces, as the manager can recognise a fog maker by
        // its type alone.
        IBuilding generator = Complete(_ownBuildings, Substitute.For<IBuilding, IFogMaker>());
        Assert.True(_fog.IsVisible);

        IUnit spyPlane = Substitute.For<IUnit, IFogPiercer>();
        _enemyUnits.UnitCompleted += Raise.EventWith(new UnitCompletedEventArgs(spyPlane));
        IBuilding satellite = Complete(_enemyBuildings, Substitute.For<IBuilding, IFogPiercer>());
        // The satellite still pierces the fog, so losing one of two piercers must not bring it
        // back.
        Destroy(spyPlane);
        Assert.False(_fog.IsVisible);
        Destroy(satellite);
        Assert.True(_fog.IsVisible);

        Destroy(generator);
        Assert.Equal(startsWithFog, _fog.IsVisible);

        manager.DisposeManagedState();
        // Without starting fog this would show the fog if the manager still listened.
        Complete(_ownBuildings, Substitute.For<IBuilding, IFogMaker>());
        Assert.Equal(startsWithFog, _fog.IsVisible);
    }

    private static IBuilding Complete(ICruiserBuildingMonitor monitor, IBuilding building)
    {
        monitor.BuildingCompleted += Raise.EventWith(new BuildingCompletedEventArgs(building));
        return building;
    }

    private static void Destroy(ITarget target) => target.Destroyed += Raise.EventWith(target, new DestroyedEventArgs(target));
}
