/*
 * Fires a lightning emitter at a building once a second; as each strike does 1 damage, the health
 * lost tells the number of strikes.
 */
using Ironwake.Projectiles.Beams;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Projectiles;

/// <summary>Lightning strikes a building once a second.</summary>
internal sealed class LightningEmitterTestGod : TestGodBase
{
    public required LightningEmitter LightningEmitter { get; init; }

    public required IBuilding Target { get; init; }

    public void FireLightning() => LightningEmitter.FireBeam(angleInDegrees: 0, isSourceMirrored: false);

    protected override void Setup(Helper helper)
    {
        LightningEmitter.Initialise(new DummyTargetFilter(isMatchResult: true), damage: 1, StandIn.For<ITarget>());
        // Strikes come at 0.5, 1.5, 2.5, 3.5 and 4.5 s. The scene is judged at 5 s, half a second
        // from the nearest strikes.
        Every(1, FireLightning, firstAfter: 0.5f);
        Begin(Target);
    }
}
