/*
 * Gives the aircraft its route before the base setup begins it and launches the missiles.
 */
namespace Ironwake.Scenes.Test.Projectiles.Flight;

internal sealed class MissileMovingTargetTestsGod : MissileTestsGod
{
    public required IReadOnlyList<Vector2> TargetPatrolPoints { get; init; }

    protected override void Setup(Helper helper)
    {
        Target.PatrolPoints = TargetPatrolPoints;
        base.Setup(helper);
    }
}
