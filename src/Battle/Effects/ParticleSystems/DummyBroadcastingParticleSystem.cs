namespace Ironwake.Effects.ParticleSystems;

/// <summary>Stands in where a template has no particles. It never plays, so it never stops either.</summary>
public sealed class DummyBroadcastingParticleSystem : IBroadcastingParticleSystem
{
    public event EventHandler? Stopped { add { } remove { } }

    public void Play() { }

    public void Stop() { }
}
