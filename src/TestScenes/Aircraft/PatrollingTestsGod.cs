using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft;

/// <summary>An aircraft that flies from marker to marker.</summary>
internal sealed class PatrollingTestsGod : TestGodBase
{
    public required List<SceneObject> PatrolPoints { get; init; }

    public TestAircraftController Aircraft => field ??= Find<TestAircraftController>();

    public bool IsAt(int marker) => Vector2.Distance(Aircraft.Position, PatrolPoints[marker].Transform.Position2D) < 1;

    protected override void Setup(Helper helper)
    {
        Aircraft.PatrolPoints = [.. PatrolPoints.Select(marker => marker.Transform.Position2D)];
        Begin(Aircraft);
    }
}
