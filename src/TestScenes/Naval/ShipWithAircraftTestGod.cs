using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>Over the ships of each side fly aircraft of the other.</summary>
internal sealed class ShipWithAircraftTestGod : ShipTestsGod
{
    public required List<Vector2> LeftSidePatrolPoints { get; init; }
    public required List<Vector2> RightSidePatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        foreach (TestAircraftController plane in All<TestAircraftController>())
        {
            bool isLeft = plane.Position.X < 0;
            plane.PatrolPoints = isLeft ? LeftSidePatrolPoints : RightSidePatrolPoints;
            Begin(plane, isLeft ? FactoryFacingLeftFaction : FactoryFacingRightFaction);
        }
    }
}
