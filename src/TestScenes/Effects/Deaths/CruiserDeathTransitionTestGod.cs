/*
 * Swaps a cruiser for its wreck one second after the base class has set it up, with the chosen
 * explosions on top. The base class calls DestroyCruiser, which here only schedules the swap.
 */
using Ironwake.Effects;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>The moment in which a cruiser is exchanged for its wreck, under the explosion that was too much for it.</summary>
internal sealed class CruiserDeathTransitionTestGod : CruiserDeathTestGod
{
    private const float DeathTimeInS = 1;

    public required Template DeathPrefab { get; init; }
    public bool ShowArtilleryExplosion { get; init; } = true;
    public bool ShowNukeExplosion { get; init; }
    /// <summary>
    /// A place in the world, not an offset from the cruiser.
    /// </summary>
    public Vector2 ExplosionPosition { get; init; } = new(0, 1);

    protected override void DestroyCruiser(Helper helper, Cruiser cruiser) => helper.Deferrer!.Defer(
        () =>
        {
            // Read before the cruiser's object is destroyed, because the wreck must appear in the
            // same spot.
            Vector3 position = new(cruiser.Position, 0);
            cruiser.SceneObject.Destroy();
            ShowProjectileExplosion();
            DeathPrefab.Instantiate().GetRequiredComponent<ExplosionController>().Initialise().Activate(position);
        },
        DeathTimeInS);

    private void ShowProjectileExplosion()
    {
        // The two flags are independent, so both explosions, one or none can be shown.
        if (ShowArtilleryExplosion)
            PrefabFactory.ShowExplosion(ExplosionType.Explosion150, new Vector3(ExplosionPosition, 0));
        if (ShowNukeExplosion)
            PrefabFactory.ShowExplosion(ExplosionType.Explosion500, new Vector3(ExplosionPosition, 0));
    }
}
