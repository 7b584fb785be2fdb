using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>One factory that produces without end.</summary>
internal class SingleFactoryTestGod : TestGodBase
{
    public required Factory Factory { get; init; }

    public required UnitKey UnitPrefab { get; init; }

    protected override void Setup(Helper helper) => Begin(Factory, Left).ProduceWhenComplete(UnitPrefab);
}
