using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Draws lots for each ship: no flak under an empty sky, and twice the chance of a frigate against both arms.</summary>
public sealed class ThreatAwareRandomNavalChooser : UnitChooser
{
    private const string AntiAirShipName = "FlakTurtle";
    private const string AllRoundShipName = "Frigate";

    private readonly IReadOnlyList<IBuildableWrapper<IUnit>> _units;
    private readonly BaseThreatMonitor _airThreat;
    private readonly BaseThreatMonitor _navalThreat;

    public ThreatAwareRandomNavalChooser(
        IReadOnlyList<IBuildableWrapper<IUnit>> units, DroneManager droneManager, BaseThreatMonitor airThreat, BaseThreatMonitor navalThreat)
        : base(droneManager, airThreat, navalThreat)
    {
        _units = units;
        _airThreat = airThreat;
        _navalThreat = navalThreat;
        Choose();
    }

    public override void OnUnitBuilt() => Choose();

    protected override IBuildableWrapper<IUnit>? FindBestUnit()
    {
        List<IBuildableWrapper<IUnit>> affordable = [.. _units.Where(IsAffordable)];
        if (_airThreat.CurrentThreatLevel == ThreatLevel.None)
            return Draw(affordable.FindAll(unit => !IsCalled(unit, AntiAirShipName))) ?? Draw(affordable);

        return _navalThreat.CurrentThreatLevel == ThreatLevel.None
            ? Draw(affordable)
            : Draw([.. affordable, .. affordable.Where(unit => IsCalled(unit, AllRoundShipName))]);
    }

    private static bool IsCalled(IBuildableWrapper<IUnit> unit, string name) => unit.Buildable.PrefabName.Contains(name, StringComparison.Ordinal);
}
