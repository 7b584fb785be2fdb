using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects;

/// <summary>What one sees of a flying projectile. After the impact only the fading trail is left.</summary>
public interface IProjectileTrail
{
    /// <summary>Called once on a new copy.</summary>
    void Initialise();

    void ShowAllEffects();

    void HideEffects();
}

/// <summary>The look of a falling bomb.</summary>
public sealed class BombTrailController : SceneComponent, IProjectileTrail
{
    public required SpriteRenderer Glow { get; init; }

    /// <summary>The body of the bomb.</summary>
    public required SpriteRenderer Bullet { get; init; }

    public required TrailRenderer Trail { get; init; }

    public void Initialise() { }

    public void ShowAllEffects()
    {
        Glow.IsEnabled = true;
        Bullet.IsEnabled = true;
        Trail.Clear();
    }

    public void HideEffects()
    {
        Glow.IsEnabled = false;
        Bullet.IsEnabled = false;
    }
}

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

/// <summary>The fire and smoke under a nuke.</summary>
public sealed class NukeTrailController : SceneComponent, IProjectileTrail
{
    /// <summary>Fire, flame and smoke.</summary>
    public required IReadOnlyList<BroadcastingParticleSystem> Effects { get; init; }

    public required SpriteRenderer ConstantGlow { get; init; }

    public required SpriteRenderer FireJet { get; init; }

    public void Initialise()
    {
        foreach (BroadcastingParticleSystem effect in Effects)
            effect.Initialise();
    }

    public void ShowAllEffects()
    {
        foreach (BroadcastingParticleSystem effect in Effects)
            effect.Play();
        ConstantGlow.IsEnabled = true;
        FireJet.IsEnabled = true;
    }

    public void HideEffects()
    {
        foreach (BroadcastingParticleSystem effect in Effects)
            effect.Stop();
        ConstantGlow.IsEnabled = false;
        FireJet.IsEnabled = false;
    }
}
