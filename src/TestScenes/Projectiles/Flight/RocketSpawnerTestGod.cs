/*
 * Fires rockets at a building every half second, once the spawner's initialisation has been
 * awaited.
 */
using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>Rocket after rocket at a building, for as long as it stands.</summary>
internal sealed class RocketSpawnerTestGod : FlightTestGod<IBuilding>
{
    private const float FireIntervalInS = 0.5f;
    private const float AngleInDegrees = 90;

    public required RocketSpawner Spawner { get; init; }

    public void FireRocket() => Spawner.SpawnRocket(AngleInDegrees, isSourceMirrored: false, Target, TargetFilter);

    protected override async Task SetupAsync(Helper helper)
    {
        await Spawner.InitialiseAsync(SpawnerArgs, SoundKeys.Firing.RocketLauncher);
        // Kept so that the target's end can stop the firing. Rockets already in the air fly on,
        // and the scene then waits for them to come down.
        Routine firing = Every(FireIntervalInS, FireRocket);
        Target.Destroyed += (_, _) => firing.Stop();
    }
}
