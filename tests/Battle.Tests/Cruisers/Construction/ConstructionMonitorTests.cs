/*
 * Checks how building and unit monitors pass on a cruiser's construction events. The cruiser
 * reports a started building to CruiserBuildingMonitor, CruiserUnitMonitor builds on that monitor
 * to follow the units of factories, and UnitTargets sorts those units by type. No scene runs: the
 * tests raise events on substitutes, partly through Start and Destroy, and _events records in
 * order what the two monitors announce. The population limit tests use a substitute unit monitor
 * instead.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Construction;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions;
using Ironwake.Utils.PlatformAbstractions.Time;
using NSubstitute;

namespace Ironwake.Tests.Cruisers.Construction;

public sealed class ConstructionMonitorTests
{
    private readonly ICruiserController _cruiser = Substitute.For<ICruiserController>();
    private readonly CruiserBuildingMonitor _buildings;
    private readonly CruiserUnitMonitor _units;
    private readonly List<string> _events = [];

    public ConstructionMonitorTests()
    {
        _buildings = new CruiserBuildingMonitor(_cruiser);
        _units = new CruiserUnitMonitor(_buildings);
        _buildings.BuildingStarted += (_, _) => _events.Add("building started");
        _buildings.BuildingCompleted += (_, _) => _events.Add("building completed");
        _buildings.BuildingDestroyed += (_, _) => _events.Add("building destroyed");
        _units.UnitStarted += (_, _) => _events.Add("unit started");
        _units.UnitCompleted += (_, _) => _events.Add("unit completed");
        _units.UnitDestroyed += (_, _) => _events.Add("unit destroyed");
    }

    [Fact]
    public void ABuildingLostUnderConstructionIsNeverCompleted()
    {
        IFactory factory = Start(Substitute.For<IFactory>());
        Assert.Equal([factory], _buildings.AliveBuildings);

        Destroy(factory);
        // This completion comes after the loss and must go unheard, as the event list shows.
        factory.CompletedBuildable += Raise.Event<EventHandler>(factory, EventArgs.Empty);

        Assert.Empty(_buildings.AliveBuildings);
        Assert.Equal(["building started", "building destroyed"], _events);
    }

    [Fact]
    public void UnitsOutliveTheirFactory()
    {
        UnitTargets targets = new(_units);
        IFactory factory = Start(Substitute.For<IFactory>());
        factory.CompletedBuildable += Raise.Event<EventHandler>(factory, EventArgs.Empty);
        IUnit ship = CreateUnit(TargetType.Ships), aircraft = CreateUnit(TargetType.Aircraft);
        // Drops the factory's own start and completion, so the list checked at the end holds only
        // what follows.
        _events.Clear();

        factory.UnitStarted += Raise.EventWith(factory, new UnitStartedEventArgs(ship));
        // Starting the same ship twice must count once. The second "unit started" in the final
        // list belongs to the aircraft, which is registered without a factory.
        factory.UnitStarted += Raise.EventWith(factory, new UnitStartedEventArgs(ship));
        factory.UnitCompleted += Raise.EventWith(factory, new UnitCompletedEventArgs(ship));
        _units.RegisterExternalUnit(aircraft);
        Assert.Equal([ship], targets.Ships);
        Assert.Equal([ship, aircraft], targets.ShipsAndAircraft);

        Destroy(factory);
        // A destroyed factory is no longer heard, so this repeat adds no event. The ship stays
        // alive until its own Destroyed event.
        factory.UnitCompleted += Raise.EventWith(factory, new UnitCompletedEventArgs(ship));
        Destroy(ship);

        Assert.Equal([aircraft], _units.AliveUnits);
        Assert.Equal([aircraft], targets.ShipsAndAircraft);
        Assert.Empty(targets.Ships);
        Assert.Equal(["unit started", "unit completed", "unit started", "building destroyed", "unit destroyed"], _events);
    }

    [Fact]
    public void ThePopulationLimitIsJudgedWhenAUnitIsReadyOrLost()
    {
        ICruiserUnitMonitor units = Substitute.For<ICruiserUnitMonitor>();
        PopulationLimitMonitor monitor = new(units);
        // Only the count matters here, so the array's entries stay null. Thirty units reach the
        // limit and 29 do not.
        units.AliveUnits.Returns(new IUnit[30]);

        // A started unit prompts no new check, so the value stays false despite 30 units; a
        // completion or a loss does prompt one.
        units.UnitStarted += Raise.EventWith(new UnitStartedEventArgs(CreateUnit(TargetType.Ships)));
        Assert.False(monitor.IsPopulationLimitReached.Value);
        units.UnitCompleted += Raise.EventWith(new UnitCompletedEventArgs(CreateUnit(TargetType.Ships)));
        Assert.True(monitor.IsPopulationLimitReached.Value);

        units.AliveUnits.Returns(new IUnit[29]);
        units.UnitDestroyed += Raise.EventWith(new UnitDestroyedEventArgs(CreateUnit(TargetType.Ships)));
        Assert.False(monitor.IsPopulationLimitReached.Value);
    }

    [Fact]
    public void AFullPopulationIsAnnouncedOnceAndShownWhileItLasts()
    {
        ICruiserUnitMonitor units = Substitute.For<ICruiserUnitMonitor>();
        PopulationLimitMonitor monitor = new(units);
        IPrioritisedSoundPlayer announcer = Substitute.For<IPrioritisedSoundPlayer>();
        IStageObject sign = Substitute.For<IStageObject>();
        // The substitute clock never moves on, so the second time the limit is reached falls
        // within the debouncer's interval of 30: the sign comes back, but the sound is not
        // repeated.
        _ = new PopulationLimitAnnouncer(monitor, announcer, new Debouncer(Substitute.For<ITimeSinceGameStartProvider>(), 30), sign);

        foreach (bool value in (bool[])[true, false, true])
        {
            units.AliveUnits.Returns(new IUnit[value ? 30 : 29]);
            units.UnitCompleted += Raise.EventWith(new UnitCompletedEventArgs(CreateUnit(TargetType.Ships)));
            Assert.Equal(value, sign.IsVisible);
        }

        announcer.Received(1).PlaySound(PrioritisedSoundKeys.Events.PopulationLimitReached);
    }

    private static IUnit CreateUnit(TargetType targetType)
    {
        IUnit unit = Substitute.For<IUnit>();
        unit.TargetType.Returns(targetType);
        return unit;
    }

    /// <summary>
    /// Only raises the event, with the target as both sender and argument; the substitute itself
    /// does not change.
    /// </summary>
    private static void Destroy(ITarget target) => target.Destroyed += Raise.EventWith(target, new DestroyedEventArgs(target));

    private IFactory Start(IFactory factory)
    {
        _cruiser.BuildingStarted += Raise.EventWith(_cruiser, new BuildingStartedEventArgs(factory));
        return factory;
    }
}
