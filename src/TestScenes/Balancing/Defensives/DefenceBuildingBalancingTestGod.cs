using UnitKeys = Ironwake.Data.Static.StaticPrefabKeys.Units;

namespace Ironwake.Scenes.Test.Balancing.Defensives;

/// <summary>Names the attacker and the two kinds of defence for all match-ups of its scene.</summary>
internal class DefenceBuildingBalancingTestGod(UnitKey unitKey, BuildingKey basicDefenceBuildingKey, BuildingKey advancedDefenceBuildingKey)
    : MatchUpTestGod<DefenceBuildingBalancingTest>
{
    protected override void InitialiseScenario(DefenceBuildingBalancingTest scenario)
    {
        scenario.Keys = (unitKey, basicDefenceBuildingKey, advancedDefenceBuildingKey);
        base.InitialiseScenario(scenario);
    }
}

internal sealed class AntiAirBalancingTestGod() : DefenceBuildingBalancingTestGod(UnitKeys.Bomber, Buildings.AirTurret, Buildings.SamSite);

internal abstract class AntiSeaBalancingTestGod(UnitKey unitKey)
    : DefenceBuildingBalancingTestGod(unitKey, Buildings.ShipTurret, Buildings.Mortar);

internal sealed class AttackBoatBalancingTestGod() : AntiSeaBalancingTestGod(UnitKeys.AttackBoat);

internal sealed class FrigateBalancingTestGod() : AntiSeaBalancingTestGod(UnitKeys.Frigate);
