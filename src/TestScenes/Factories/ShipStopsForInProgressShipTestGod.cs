using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Targets.TargetTrackers;

namespace Ironwake.Scenes.Test.Factories;

/// <summary>Ships that are sent at a far building must not sail through an enemy ship that is still being built.</summary>
internal sealed class ShipStopsForInProgressShipTestGod : TestGodBase
{
    public required NavalFactory LeftFactory { get; init; }

    public required NavalFactory RightFactory { get; init; }

    public required IBuilding TargetOnRight { get; init; }

    public required UnitKey LeftBoatPrefab { get; init; }

    public required UnitKey RightBoatPrefab { get; init; }

    protected override void Setup(Helper helper)
    {
        ICruiser left = helper.CreateCruiser(Direction.Right, Faction.Blues);

        // Its ship must grow faster than boats can hurt it, and yet stay unfinished for as long as anybody watches.
        ICruiser right = new Helper(helper, buildSpeedMultiplier: 3).CreateCruiser(Direction.Left, Faction.Reds);
        UserChosenTargetManager chosenTarget = new();
        BuildableInitialisationArgs leftSide = new(helper, parentCruiser: left, enemyCruiser: right, userChosenTargetManager: chosenTarget);
        BuildableInitialisationArgs rightSide = helper.CreateSide(right, left);

        Begin(TargetOnRight, rightSide).FinishConstruction();
        chosenTarget.Target = TargetOnRight;
        Begin(LeftFactory, leftSide).ProduceWhenComplete(LeftBoatPrefab);
        Begin(RightFactory, rightSide).ProduceWhenComplete(RightBoatPrefab);
        RightFactory.FinishConstruction();
    }
}
