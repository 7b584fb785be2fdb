using Ironwake.AI.FactoryManagers;
using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys.Units;

namespace Ironwake.Content.Tests.Opponent;

public sealed class UnitChooserTests : ContentFixture
{
    private const int Draws = 2000;

    private readonly DroneManager _drones = new() { NumOfDrones = 4 };
    private readonly SetThreat _air = new();
    private readonly SetThreat _sea = new();

    public UnitChooserTests() => RandomGenerator.Seed(1);

    [Theory]
    [InlineData(1, null)]
    [InlineData(5, "AttackBoat")]
    [InlineData(9, "Frigate")]
    [InlineData(10, "Destroyer")]
    public void TheDearestShipGoesWithTheDrones(int drones, string? expected)
    {
        MostExpensiveUnitChooser chooser = new(Templates(AttackBoat, AttackRIB, Destroyer, Frigate), _drones);

        _drones.NumOfDrones = drones;

        Assert.Equal(expected, chooser.ChosenUnit?.Buildable.PrefabName);
    }

    [Fact]
    public void TheCycleSkipsWhatIsTooDearAndWaitsWithTheCheapest()
    {
        CyclingAffordableUnitChooser chooser = new(Templates(GunBoat, Frigate, AttackBoat), _drones);
        List<IBuildableWrapper<IUnit>?> chosen = [chooser.ChosenUnit];

        foreach (Action step in (Action[])[chooser.OnUnitBuilt, chooser.OnUnitBuilt, () => _drones.NumOfDrones = 20, () => _drones.NumOfDrones = 1])
        {
            step();
            chosen.Add(chooser.ChosenUnit);
        }

        Assert.Equal(Templates(GunBoat, AttackBoat, GunBoat, GunBoat, AttackBoat), chosen);
    }

    [Theory]
    [InlineData(ThreatLevel.None, ThreatLevel.High, 0.5, 0)]
    [InlineData(ThreatLevel.Low, ThreatLevel.None, 0.33, 0.33)]
    [InlineData(ThreatLevel.Low, ThreatLevel.Low, 0.5, 0.25)]
    public void AScriptedFleetIsDrawnWithAnEyeOnTheThreats(ThreatLevel air, ThreatLevel sea, double frigates, double flak)
    {
        ThreatAwareRandomNavalChooser chooser = new(Templates(Frigate, FlakTurtle, AttackBoat, Mannowar), _drones, _air, _sea);

        Func<UnitKey, double> shareOf = DrawOften(chooser, air, sea, drones: 8);

        Assert.Equal(frigates, shareOf(Frigate), 0.04);
        Assert.Equal(flak, shareOf(FlakTurtle), 0.04);
        Assert.Equal(0, shareOf(Mannowar));
    }

    [Theory]
    [InlineData(ThreatLevel.Low, ThreatLevel.Low, 12, new[] { 0, 0.65, 0, 0, 0.05, 0.3, 0 })]
    [InlineData(ThreatLevel.None, ThreatLevel.None, 6, new[] { 0.35, 0.65, 0, 0, 0, 0, 0 })]
    [InlineData(ThreatLevel.High, ThreatLevel.Low, 12, new[] { 0, 0, 0.8, 0, 0, 0, 0.2 })]
    [InlineData(ThreatLevel.High, ThreatLevel.Low, 6, new[] { 0, 0, 1.0, 0, 0, 0, 0 })]
    [InlineData(ThreatLevel.Low, ThreatLevel.High, 12, new[] { 0, 0, 0, 1.0, 0, 0, 0 })]
    [InlineData(ThreatLevel.High, ThreatLevel.High, 12, new[] { 0, 0, 0.5, 0.5, 0, 0, 0 })]
    public void AircraftAnswerAHighThreatAndRaidOtherwise(ThreatLevel air, ThreatLevel sea, int drones, double[] shares)
    {
        UnitKey[] keys = [Bomber, SteamCopter, Fighter, Gunship, Broadsword, StratBomber, MissileFighter];
        IBuildableWrapper<IUnit>[] planes = Templates(keys);
        AircraftRoles roles = new(planes[0], planes[1], planes[2], planes[3], planes[4], planes[5], planes[6]);

        Func<UnitKey, double> shareOf = DrawOften(new AircraftUnitChooser(roles, _drones, _air, _sea, ThreatLevel.High), air, sea, drones);

        Assert.All(keys, (key, i) => Assert.Equal(shares[i], shareOf(key), 0.04));
    }

    private static IBuildableWrapper<IUnit>[] Templates(params UnitKey[] keys) => [.. keys.Select(PrefabFactory.GetUnitWrapperPrefab)];

    private Func<UnitKey, double> DrawOften(UnitChooser chooser, ThreatLevel air, ThreatLevel sea, int drones)
    {
        _air.Set(air);
        _sea.Set(sea);
        List<IBuildableWrapper<IUnit>?> chosen = [];
        for (int i = 0; i < Draws; i++)
        {
            _drones.NumOfDrones = drones + i % 2;
            chosen.Add(chooser.ChosenUnit);
        }

        return key => chosen.Count(unit => unit == PrefabFactory.GetUnitWrapperPrefab(key)) / (double)Draws;
    }

    private sealed class SetThreat : BaseThreatMonitor
    {
        public void Set(ThreatLevel level) => CurrentThreatLevel = level;
    }
}
