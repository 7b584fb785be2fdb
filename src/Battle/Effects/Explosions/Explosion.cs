/*
 * Runs a pooled blast from activation to return. Activate listens to each particle system, places
 * and shows the stage object, then plays. OnStopped counts the systems that end, and the last one
 * leads through OnAllParticleSystemsComplete to Finish, which raises Deactivated. Let one
 * activation end before the next begins, as they share the counter and the subscriptions.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Utils.BattleScene.Pools;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects.Explosions;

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

    /// <summary>Does nothing: an explosion takes no side.</summary>
    public void Activate(Vector3 position, Faction faction) { }

    /// <param name="scale">Multiplies the template's own size.</param>
    public void Activate(Vector3 position, float scale)
    {
        // Subscribes before Play, so that a system that stops at once still counts.
        for (int i = 0; i < ParticleSystems.Count; i++)
            ParticleSystems[i].Stopped += _onStopped;

        ExplosionController.Position = position;
        // A scale of 0 or -2 becomes 0.001, a thousandth of the template's size, so it can't
        // mirror the object.
        ExplosionController.LocalScale = _baseLocalScale * MathF.Max(scale, LeastScale);
        ExplosionController.IsVisible = true;
        Play();
    }

    /// <summary>
    /// An override must still call Finish, or the handlers stay subscribed and the pool isn't told.
    /// </summary>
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
        // Reset before the event, as a handler may activate this explosion again at once.
        _systemsCompletedCount = 0;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }

    private void OnStopped(object? sender, EventArgs e)
    {
        if (++_systemsCompletedCount == ParticleSystems.Count)
            OnAllParticleSystemsComplete();
    }
}
