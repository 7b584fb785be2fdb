/*
 * Fires a missile at a patrolling aircraft every half second, beginning only after the spawner's
 * initialisation has been awaited, so that no shot meets an unprepared spawner.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>Missile after missile at a patrolling aircraft, also when it is down.</summary>
internal sealed class MissileSpawnerTestGod : FlightTestGod<TestAircraftController>
{
    private const float FireIntervalInS = 0.5f;
    private const float AngleInDegrees = 45;

    public required MissileSpawner Spawner { get; init; }

    public required IReadOnlyList<Vector2> TargetPatrolPoints { get; init; }

    /// <summary>
    /// Public, void and without parameters, so SceneOpener also offers it as a button.
    /// </summary>
    public void FireMissile() => Spawner.SpawnMissile(AngleInDegrees, isSourceMirrored: false, Target, TargetFilter);

    protected override async Task SetupAsync(Helper helper)
    {
        Target.PatrolPoints = TargetPatrolPoints;
        await Spawner.InitialiseAsync(SpawnerArgs, SoundKeys.Firing.Missile);
        Every(FireIntervalInS, FireMissile);
    }
}
