using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Buildables.Units.Ships;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>A ship shoots at a cruiser and at the aircraft above itself at the same time.</summary>
internal sealed class ShipAttackingCruiserTestGod : TestGodBase
{
    public required List<Vector2> AircraftPatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Find<ShipController>(), Left);
        foreach (TestAircraftController plane in All<TestAircraftController>())
        {
            plane.PatrolPoints = AircraftPatrolPoints;
            Begin(plane, Right);
        }
    }
}
