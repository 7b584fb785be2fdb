using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Audio;

/// <summary>An aircraft is heard flying its route.</summary>
internal sealed class SoundsTestGod : TestGodBase
{
    public required List<Vector2> PatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        TestAircraftController aircraft = Find<TestAircraftController>();
        aircraft.PatrolPoints = PatrolPoints;
        Begin(aircraft);
    }
}
