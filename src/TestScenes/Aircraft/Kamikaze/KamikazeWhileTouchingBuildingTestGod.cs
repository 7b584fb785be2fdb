using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Aircraft.Kamikaze;

/// <summary>The signal comes while the aircraft already touches its target.</summary>
internal sealed class KamikazeWhileTouchingBuildingTestGod : KamikazeTestGodBase
{
    private const float DelayInS = 1;

    public required List<Vector2> AircraftPatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        Find<TestAircraftController>().PatrolPoints = AircraftPatrolPoints;
        base.Setup(helper);
        helper.Deferrer!.Defer(Kamikaze, DelayInS);
    }
}
