using Ironwake.Buildables;
using Ironwake.Buildables.Units;

namespace Ironwake.AI.FactoryManagers;

/// <summary>The aircraft that the opponent sends for each purpose. Early in the campaign one plane plays several roles.</summary>
public sealed record AircraftRoles(
    IBuildableWrapper<IUnit> DefaultPlane,
    IBuildableWrapper<IUnit> LategamePlane,
    IBuildableWrapper<IUnit> AntiAirPlane,
    IBuildableWrapper<IUnit> AntiNavalPlane,
    IBuildableWrapper<IUnit> BroadswordGunship,
    IBuildableWrapper<IUnit> StratBomber,
    IBuildableWrapper<IUnit> AntiAirPlaneLate);
