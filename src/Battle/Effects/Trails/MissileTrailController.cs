using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Trails;

/// <summary>The glow, flame and smoke behind missiles and rockets.</summary>
public sealed class MissileTrailController : SceneComponent, IProjectileTrail
{
    public required SpriteRenderer Glow { get; init; }

    public required SpriteRenderer MissileFlare { get; init; }

    public required TrailRenderer Trail { get; init; }

    /// <summary>Smoke or sparks, if the missile leaves any.</summary>
    public BroadcastingParticleSystem? OptionalParticleEffect { get; init; }

    public void Initialise() => OptionalParticleEffect?.Initialise();

    public void ShowAllEffects()
    {
        Glow.IsEnabled = true;
        MissileFlare.IsEnabled = true;
        Trail.Clear();
        Trail.IsEmitting = true;
        OptionalParticleEffect?.Play();
    }

    public void HideEffects()
    {
        Glow.IsEnabled = false;
        MissileFlare.IsEnabled = false;
        Trail.IsEmitting = false;
        OptionalParticleEffect?.Stop();
    }
}
