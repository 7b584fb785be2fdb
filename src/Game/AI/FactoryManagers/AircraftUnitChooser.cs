using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;

namespace Ironwake.AI.FactoryManagers;

/// <summary>Sends hunters after the enemy's aircraft or ships when those become a danger, and raiders otherwise.</summary>
public sealed class AircraftUnitChooser : UnitChooser
{
    private const int Lots = 20;
    private const int LotsOfAntiAirPlane = 16;
    private const int LotsOfLategamePlane = 13;
    private const int LotsOfStratBomber = 6;

    private readonly AircraftRoles _roles;
    private readonly BaseThreatMonitor _airThreatMonitor;
    private readonly BaseThreatMonitor _navalThreatMonitor;
    private readonly ThreatLevel _threatLevelThreshold;

    public AircraftUnitChooser(
        AircraftRoles roles,
        DroneManager droneManager,
        BaseThreatMonitor airThreatMonitor,
        BaseThreatMonitor navalThreatMonitor,
        ThreatLevel threatLevelThreshold)
        : base(droneManager, airThreatMonitor, navalThreatMonitor)
    {
        _roles = roles;
        _airThreatMonitor = airThreatMonitor;
        _navalThreatMonitor = navalThreatMonitor;
        _threatLevelThreshold = threatLevelThreshold;
        Choose();
    }

    protected override IBuildableWrapper<IUnit>? FindBestUnit()
    {
        IBuildableWrapper<IUnit>[] candidates = [FindDesiredUnit(), _roles.DefaultPlane];
        return candidates.FirstOrDefault(IsAffordable);
    }

    private static int DrawLot() => RandomGenerator.Range(0, Lots - 1);

    private IBuildableWrapper<IUnit> FindDesiredUnit()
    {
        bool fearsAircraft = _airThreatMonitor.CurrentThreatLevel >= _threatLevelThreshold;
        bool fearsShips = _navalThreatMonitor.CurrentThreatLevel >= _threatLevelThreshold;
        if (fearsAircraft && fearsShips)
            return RandomGenerator.NextBool ? _roles.AntiAirPlane : _roles.AntiNavalPlane;

        if (fearsAircraft)
            return IsAffordable(_roles.AntiAirPlaneLate) && DrawLot() >= LotsOfAntiAirPlane ? _roles.AntiAirPlaneLate : _roles.AntiAirPlane;

        if (fearsShips)
            return _roles.AntiNavalPlane;

        return DrawLot() switch
        {
            < LotsOfLategamePlane => _roles.LategamePlane,
            < LotsOfLategamePlane + LotsOfStratBomber => _roles.StratBomber,
            _ => _roles.BroadswordGunship,
        };
    }
}

/// <summary>The aircraft that the opponent sends for each purpose. Early in the campaign one plane plays several roles.</summary>
public sealed record AircraftRoles(
    IBuildableWrapper<IUnit> DefaultPlane,
    IBuildableWrapper<IUnit> LategamePlane,
    IBuildableWrapper<IUnit> AntiAirPlane,
    IBuildableWrapper<IUnit> AntiNavalPlane,
    IBuildableWrapper<IUnit> BroadswordGunship,
    IBuildableWrapper<IUnit> StratBomber,
    IBuildableWrapper<IUnit> AntiAirPlaneLate);
