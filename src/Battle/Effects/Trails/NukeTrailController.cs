using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Trails;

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
