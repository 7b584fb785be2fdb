/*
 * Lets the right factory launch boats towards the left one, which gets its own order only 3 s
 * after it is complete. The scene then calls SinkTheBoats to clear the way.
 */
using Ironwake.Buildables.Buildings.Factories;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>An Archon is ordered when an enemy boat already lies where it would be built.</summary>
internal sealed class EnemyBlockingSpawningTestGod : TestGodBase
{
    private const float HeadStartOfTheBoatsInS = 3;

    public required Factory LeftFactory { get; init; }

    public required Factory RightFactory { get; init; }

    public void StartBuildingArchon() => LeftFactory.Produce(Units.Mannowar);

    public void SinkTheBoats()
    {
        // Production stops first, so that no new boat replaces those destroyed next.
        RightFactory.StopBuildingUnit();
        RightFactory.FindFinishedUnits().ForEach(boat => boat.Destroy());
    }

    protected override void Setup(Helper helper)
    {
        Begin(LeftFactory, Faction.Reds).CompletedBuildable += (_, _) => CallAfter(HeadStartOfTheBoatsInS, StartBuildingArchon);
        Begin(RightFactory, Faction.Blues, Direction.Left).ProduceWhenComplete(Units.AttackBoat);
    }
}
