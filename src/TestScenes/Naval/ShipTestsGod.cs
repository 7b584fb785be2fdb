using Ironwake.Scenes.Test.Factories;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>Two enemy factories send ships at each other.</summary>
internal class ShipTestsGod : FactoryTestGod
{
    protected override Faction FactoryFacingLeftFaction => Faction.Reds;

    protected override Faction FactoryFacingRightFaction => Faction.Blues;
}
