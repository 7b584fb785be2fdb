/*
 * Starts each cruiser death explosion that is running when this god is created, at the place where
 * it already stands, and leaves the others alone.
 */
using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>Plays the ends of cruisers that were never there.</summary>
internal sealed class CruiserDeathExplosionTestGod : SceneComponent
{
    public required IReadOnlyList<ExplosionController> CruiserDeathExplosions { get; init; }

    protected override void OnCreated()
    {
        foreach (ExplosionController explosion in CruiserDeathExplosions.Where(explosion => explosion.IsRunning))
            explosion.Initialise().Activate(explosion.Transform.Position);
    }
}
