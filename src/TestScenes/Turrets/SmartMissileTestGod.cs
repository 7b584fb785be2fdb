/*
 * Sets up the red side for smart missiles: an aircraft on a route, a ship and a factory.
 * InitialiseMissileAsync runs last, so subclasses add their missile when the enemies have been
 * started.
 */
using Ironwake.Buildables.Units.Aircraft;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>An enemy of every kind, for missiles that choose their own targets.</summary>
internal abstract class SmartMissileTestGod : TestGodBase
{
    public required TestTarget EnemyCruiserTarget { get; init; }
    public required IUnit EnemyShip { get; init; }
    public required TestAircraftController EnemyAircraft { get; init; }
    public required IBuilding EnemyFactory { get; init; }
    public required IReadOnlyList<Vector2> AircraftPatrolPoints { get; init; }

    protected override Task SetupAsync(Helper helper)
    {
        // Missiles are given the side's cruiser, but the scene watches EnemyCruiserTarget for
        // damage, so both must be in one place.
        Right.ParentCruiser.Position = EnemyCruiserTarget.Position;
        EnemyAircraft.PatrolPoints = AircraftPatrolPoints;
        Begin(EnemyAircraft, Right);
        Begin(EnemyShip, Right);
        Begin(EnemyFactory, Right);
        return InitialiseMissileAsync(helper, Right.ParentCruiser);
    }

    protected abstract Task InitialiseMissileAsync(Helper helper, ICruiser redCruiser);
}
