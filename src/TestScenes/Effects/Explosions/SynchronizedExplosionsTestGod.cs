using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Effects.Explosions;

/// <summary>One explosion without a pause. Its parts must stay in step.</summary>
internal sealed class SynchronizedExplosionsTestGod : TestGodBase
{
    public required ExplosionController ExplosionController { get; init; }

    public ExplosionLoop Loop { get; private set; } = null!;

    protected override void Setup(Helper helper) => Loop = new ExplosionLoop(ExplosionController, again => again());
}
