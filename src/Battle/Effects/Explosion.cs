using System.Numerics;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects;

/// <summary>An effect that shows itself at a place, and goes back to its pool when its last particle is gone.</summary>
public class Explosion : ParticleSystemGroup, IPoolable<Vector3>
{
    private const float LeastScale = 0.001f;

    private readonly Vector3 _baseLocalScale;
    private readonly EventHandler _onStopped;
    private int _systemsCompletedCount;

    public Explosion(
        IStageObject explosionController,
        IReadOnlyList<IBroadcastingParticleSystem> particleSystems,
        IReadOnlyList<SynchronizedParticleSystemsController> synchronizedSystems)
        : base(particleSystems, synchronizedSystems)
    {
        ExplosionController = explosionController;
        _baseLocalScale = explosionController.LocalScale;
        _onStopped = OnStopped;
        explosionController.IsVisible = false;
    }

    public event EventHandler? Deactivated;

    protected IStageObject ExplosionController { get; }

    public void Activate(Vector3 position) => Activate(position, 1);

    /// <param name="scale">Multiplies the template's own size.</param>
    public void Activate(Vector3 position, float scale)
    {
        for (int i = 0; i < ParticleSystems.Count; i++)
            ParticleSystems[i].Stopped += _onStopped;

        ExplosionController.Position = position;
        ExplosionController.LocalScale = _baseLocalScale * MathF.Max(scale, LeastScale);
        ExplosionController.IsVisible = true;
        Play();
    }

    protected virtual void OnAllParticleSystemsComplete()
    {
        ExplosionController.IsVisible = false;
        ExplosionController.LocalScale = _baseLocalScale;
        Finish();
    }

    /// <summary>Ends this activation and tells the pool.</summary>
    protected void Finish()
    {
        for (int i = 0; i < ParticleSystems.Count; i++)
            ParticleSystems[i].Stopped -= _onStopped;
        _systemsCompletedCount = 0;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }

    private void OnStopped(object? sender, EventArgs e)
    {
        if (++_systemsCompletedCount == ParticleSystems.Count)
            OnAllParticleSystemsComplete();
    }
}

/// <summary>The root of an explosion's template.</summary>
public class ExplosionController : ParticleSystemGroupInitialiser
{
    /// <summary>Makes the explosion, hidden until it is activated.</summary>
    public virtual IPoolable<Vector3> Initialise() => new Explosion(this, GetParticleSystems(), GetSynchronizedSystems());
}

/// <summary>How a hull goes down, and what is left of it.</summary>
public sealed class CruiserDeathExplosion : ExplosionController
{
    /// <summary>The looks of the wreck under each body kit that has one.</summary>
    public IReadOnlyList<BodykitWreck> Wrecks { get; init; } = [];

    /// <summary>The pieces of the wreck.</summary>
    public IReadOnlyList<SpriteRenderer> WreckRenderers { get; init; } = [];

    public override IPoolable<Vector3> Initialise() =>
        new CruiserDeathWreckExplosion(this, GetParticleSystems(), GetSynchronizedSystems());

    /// <summary>Dresses the wreck in a body kit. Without one, or without a look for it, it stays as it is.</summary>
    public void ApplyBodykitWreck(int bodykitId)
    {
        foreach (BodykitWreck wreck in Wrecks)
        {
            if (wreck.BodykitId != bodykitId)
                continue;
            for (int i = 0; i < WreckRenderers.Count; i++)
                WreckRenderers[i].Sprite = wreck.Sprites[i];
        }
    }
}

/// <summary>What is left of a hull that wore a body kit.</summary>
/// <param name="BodykitId">The number of the body kit.</param>
/// <param name="Sprites">One for each piece of the wreck, in the same order.</param>
public sealed record BodykitWreck(int BodykitId, IReadOnlyList<Sprite> Sprites);

/// <summary>The end of a cruiser. Its wreck stays in sight after the blast.</summary>
public sealed class CruiserDeathWreckExplosion(
    IStageObject explosionController,
    IReadOnlyList<IBroadcastingParticleSystem> particleSystems,
    IReadOnlyList<SynchronizedParticleSystemsController> synchronizedSystems)
    : Explosion(explosionController, particleSystems, synchronizedSystems)
{
    protected override void OnAllParticleSystemsComplete() => Finish();
}
