using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;

namespace Ironwake.Effects.ParticleSystems;

/// <summary>A particle system that tells when the last particle has gone.</summary>
public interface IBroadcastingParticleSystem
{
    event EventHandler? Stopped;

    void Play();

    void Stop();
}

/// <summary>Makes the particle system on its object a member of effects. Initialise it before it plays.</summary>
public sealed class BroadcastingParticleSystem : SceneComponent, IBroadcastingParticleSystem
{
    private ParticleSystem? _particleSystem;

    public event EventHandler? Stopped;

    /// <summary>Finds the particle system. Further calls do nothing, as several effects may share a part.</summary>
    public void Initialise()
    {
        if (_particleSystem is not null)
            return;

        _particleSystem = SceneObject.GetRequiredComponent<ParticleSystem>();
        _particleSystem.Stopped += (_, _) => Stopped?.Invoke(this, EventArgs.Empty);
    }

    public void Play() => _particleSystem?.Play();

    public void Stop()
    {
        if (_particleSystem.Exists())
            _particleSystem.Stop();
    }
}

/// <summary>Stands in where a template has no particles. It never plays, so it never stops either.</summary>
public sealed class DummyBroadcastingParticleSystem : IBroadcastingParticleSystem
{
    public event EventHandler? Stopped { add { } remove { } }

    public void Play() { }

    public void Stop() { }
}
