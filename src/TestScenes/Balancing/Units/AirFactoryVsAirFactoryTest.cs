using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Balancing.Units;

/// <summary>The aircraft of both sides patrol up to the other's factory, so that all kinds meet.</summary>
internal sealed class AirFactoryVsAirFactoryTest(Stage stage, UnitKey leftUnit, UnitKey rightUnit)
    : FactoryVsFactoryTest(stage, leftUnit, rightUnit)
{
    protected override AircraftProvider CreateAircraftProvider(Helper helper, ICruiser parent, ICruiser enemy) =>
        new RaidRoutes(parent.Position, enemy.Position);
}
