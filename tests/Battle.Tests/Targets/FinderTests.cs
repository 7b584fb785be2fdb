using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Targets.TargetFinders;
using NSubstitute;

namespace Ironwake.Tests.Targets;

public sealed class FinderTests
{
    private readonly ITarget _ship = TestTarget.Create(x: 10);
    private readonly Report _report;

    public FinderTests() => _report = new Report((_ship, "ship"));

    [Fact]
    public void AFilterOfSeveralMatchesForgetsNone()
    {
        MultipleExactMatchesTargetFilter filter = new();
        ITarget second = TestTarget.Create();

        foreach (ITarget? target in (ITarget?[])[_ship, second, null])
            filter.Target = target;

        Assert.Equal([true, true, false], new[] { _ship, second, TestTarget.Create() }.Select(filter.IsMatch));
    }

    [Fact]
    public void WhatWasFoundAheadIsLostBehind()
    {
        TestDetector detector = new();
        IUnit source = TestTarget.CreateShip(Faction.Blues, x: 0);
        _report.Of(new RangedTargetFinder(detector, new TargetInFrontFilter(source)));

        detector.Enter(_ship);
        _ship.MoveTo(-10);
        detector.Exit(_ship);
        Assert.Equal("+ship -ship", _report.Take());

        detector.Enter(_ship);
        detector.Exit(_ship);
        Assert.Equal("", _report.Take());
    }

    [Theory]
    [InlineData("max+ min+ min- max-", "+ship -ship +ship -ship")]
    [InlineData("min+ max+ max- min-", "")]
    [InlineData("min+ max+ min- max-", "+ship -ship")]
    public void AWeaponWithAMinimumRangeFindsWhatLiesBetween(string contacts, string expected)
    {
        TestDetector maxRange = new();
        TestDetector minRange = new();
        _report.Of(new MinRangeTargetFinder(maxRange, minRange, new DummyTargetFilter(true)));

        foreach (string contact in contacts.Split(' '))
        {
            TestDetector detector = contact.StartsWith("max", StringComparison.Ordinal) ? maxRange : minRange;
            if (contact.EndsWith('+'))
                detector.Enter(_ship);
            else
                detector.Exit(_ship);
        }

        Assert.Equal(expected, _report.Take());
    }

    [Fact]
    public void AnAttackerIsFoundOnceHoweverOftenItHitsAndLetGoInTheEnd()
    {
        ITarget carrier = TestTarget.Create(faction: Faction.Blues);
        AttackingTargetFinder finder = new(carrier, new FactionTargetFilter(Faction.Reds));
        _report.Of(finder);

        for (int i = 0; i < 3; i++)
            carrier.Damaged += Raise.Event<EventHandler<DamagedEventArgs>>(carrier, new DamagedEventArgs(_ship));
        carrier.Damaged += Raise.Event<EventHandler<DamagedEventArgs>>(carrier, new DamagedEventArgs(null));
        Assert.Equal("+ship", _report.Take());
        _ship.Received(1).Destroyed += Arg.Any<EventHandler<DestroyedEventArgs>>();

        finder.DisposeManagedState();
        _ship.Received(1).Destroyed -= Arg.Any<EventHandler<DestroyedEventArgs>>();
    }

    [Theory]
    [InlineData(0.4f, "")]
    [InlineData(0.6f, "+building -building")]
    public void ABuildingIsWorthAShotOnceItIsHalfBuilt(float progress, string expected)
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        IBuilding building = TestTarget.Create<IBuilding>(TargetType.Buildings);
        Report report = new Report((building, "building")).Of(new GlobalTargetFinder(cruiser));

        cruiser.BuildingStarted += Raise.EventWith(new BuildingStartedEventArgs(building));
        building.BuildProgress.Returns(progress);
        building.BuildableProgress += Raise.EventWith(new BuildProgressEventArgs(building));
        building.Die();

        Assert.Equal(expected, report.Take());
    }

    [Fact]
    public void ABuildingThatCannotBeHurtBeforeItIsCompleteIsLeftAloneUntilThen()
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        IBuilding building = TestTarget.Create<IBuilding>(TargetType.Buildings);
        Report report = new Report((building, "building")).Of(new GlobalTargetFinder(cruiser));

        cruiser.BuildingStarted += Raise.EventWith(new BuildingStartedEventArgs(building));
        building.IsBuildingImmune.Returns(true);
        building.BuildProgress.Returns(0.9f);
        building.BuildableProgress += Raise.EventWith(new BuildProgressEventArgs(building));
        Assert.Equal("", report.Take());

        building.CompletedBuildable += Raise.Event<EventHandler>(building, EventArgs.Empty);
        Assert.Equal("+building", report.Take());
    }

    [Theory]
    [InlineData(TargetType.Aircraft, Faction.Reds, false, true)]
    [InlineData(TargetType.Ships, Faction.Reds, false, false)]
    [InlineData(TargetType.Buildings, Faction.Reds, true, true)]
    [InlineData(TargetType.Buildings, Faction.Blues, true, false)]
    public void AnEnemyShieldStopsWeaponsThatOnlyHitAircraft(TargetType type, Faction faction, bool isShield, bool isHit)
    {
        ITarget target = TestTarget.Create(type, faction);
        target.IsShield.Returns(isShield);
        FactionAndTargetTypeFilter filter = new(Faction.Reds, [TargetType.Aircraft]);

        Assert.Equal(isHit, TargetHitRules.CanDamage(filter, target));
        target.IsDestroyed.Returns(true);
        Assert.False(TargetHitRules.CanDamage(filter, target));
    }
}
