using Ironwake.AI.ThreatMonitors;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers.Construction;
using Ironwake.Cruisers.Drones;
using Ironwake.Utils;

namespace Ironwake.AI.FactoryManagers;

/// <summary>
/// Sends hunters after the enemy's aircraft or ships when those become a danger, as many as there is prey, and raiders otherwise.
/// </summary>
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
    private readonly ICruiserUnitMonitor _ownUnits;
    private readonly ICruiserUnitMonitor _enemyUnits;

    public AircraftUnitChooser(
        AircraftRoles roles,
        DroneManager droneManager,
        BaseThreatMonitor airThreatMonitor,
        BaseThreatMonitor navalThreatMonitor,
        ThreatLevel threatLevelThreshold,
        ICruiserUnitMonitor ownUnits,
        ICruiserUnitMonitor enemyUnits)
        : base(droneManager, airThreatMonitor, navalThreatMonitor)
    {
        _roles = roles;
        _airThreatMonitor = airThreatMonitor;
        _navalThreatMonitor = navalThreatMonitor;
        _threatLevelThreshold = threatLevelThreshold;
        _ownUnits = ownUnits;
        _enemyUnits = enemyUnits;
        Choose();
    }

    public override void OnUnitBuilt() => Choose();

    protected override IBuildableWrapper<IUnit>? FindBestUnit()
    {
        IBuildableWrapper<IUnit>? hunter = FindHunter();
        IBuildableWrapper<IUnit>[] candidates = [hunter is not null && HasPreyFor(hunter) ? hunter : DrawRaider(), _roles.DefaultPlane];
        return candidates.FirstOrDefault(IsAffordable);
    }

    private static int DrawLot() => RandomGenerator.Range(0, Lots - 1);

    private bool HasPreyFor(IBuildableWrapper<IUnit> hunter)
    {
        IReadOnlyList<TargetType> targets = hunter.Buildable.AttackCapabilities;
        return targets.Contains(TargetType.Buildings)
            || _ownUnits.AliveUnits.Count(unit => unit.PrefabName == hunter.Buildable.PrefabName)
                < _enemyUnits.AliveUnits.Count(unit => targets.Contains(unit.TargetType));
    }

    private IBuildableWrapper<IUnit>? FindHunter()
    {
        bool fearsAircraft = _airThreatMonitor.CurrentThreatLevel >= _threatLevelThreshold;
        bool fearsShips = _navalThreatMonitor.CurrentThreatLevel >= _threatLevelThreshold;
        if (fearsAircraft && fearsShips)
            return RandomGenerator.NextBool ? _roles.AntiAirPlane : _roles.AntiNavalPlane;

        if (fearsAircraft)
            return IsAffordable(_roles.AntiAirPlaneLate) && DrawLot() >= LotsOfAntiAirPlane ? _roles.AntiAirPlaneLate : _roles.AntiAirPlane;

        return fearsShips ? _roles.AntiNavalPlane : null;
    }

    private IBuildableWrapper<IUnit> DrawRaider() => DrawLot() switch
    {
        < LotsOfLategamePlane => _roles.LategamePlane,
        < LotsOfLategamePlane + LotsOfStratBomber => _roles.StratBomber,
        _ => _roles.BroadswordGunship,
    };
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
