using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Puts effects on objects.</summary>
public static class EffectRecipe
{
    /// <summary>Adds an effect that plays as one: its first part leads the others.</summary>
    public static void AddEffect(this SceneObject carrier, EffectRow effect)
    {
        EffectPart first = effect.Parts[0];
        SceneObject leader = carrier.AddChild("Particles", first.Place);
        leader.AddComponent(BuildPart(first, order: 0));
        leader.AddComponent(new BroadcastingParticleSystem());
        for (int i = 1; i < effect.Parts.Count; i++)
        {
            EffectPart part = effect.Parts[i];
            leader.AddChild(part.Look.ToString(), part.Place - first.Place).AddComponent(BuildPart(part, i));
        }

        if (effect.Sound is { } sound)
        {
            SceneObject noise = carrier.AddChild("Sound");
            noise.AddSound(sound);
            noise.AddComponent(new SoundWhenShown());
        }

        if (effect.ShakeInDegrees > 0)
            carrier.AddComponent(new ScreenShake { ShakeAmountInDegrees = effect.ShakeInDegrees });
    }

    private static ParticleSystem BuildPart(EffectPart part, int order) => new(part.Settings)
    {
        IsFollower = order > 0,
        SortingLayer = SortingLayers.EFFECTS,
        SortingOrder = order,
        Sprite = part.Look == EffectLook.Debris ? Pictures.Find("Effects/Shard") : null,
    };
}
