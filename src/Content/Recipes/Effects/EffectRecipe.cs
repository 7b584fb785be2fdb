/*
 * Turns an effect's row into scene objects under a carrier. The first part becomes the leader, the
 * other parts become its children and followers, and lights, sound and shake are added beside
 * them. Code that wants to replay an effect uses the group variant, which builds the same tree and
 * returns a handle on the carrier.
 */
using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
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
        // Only particles and sea lights hang under this child, which moves to sea level whenever
        // it is enabled; sound and shake stay with the carrier.
        SceneObject ground = effect.StandsOnWater ? carrier.AddChild("OnTheWater").AddComponent(new OnTheWater()).SceneObject : carrier;
        EffectPart first = effect.Parts[0];
        SceneObject leader = ground.AddChild("Particles", first.Place);
        leader.AddComponent(BuildPart(first, order: 0));
        leader.AddComponent(new BroadcastingParticleSystem());
        for (int i = 1; i < effect.Parts.Count; i++)
        {
            EffectPart part = effect.Parts[i];
            // Places are given relative to the effect, but this child hangs under the leader, so
            // the leader's place is taken off. With the first part at (1, 2) and this one at (3,
            // 2.5), the child sits at (2, 0.5).
            leader.AddChild(part.Look.ToString(), part.Place - first.Place).AddComponent(BuildPart(part, i));
        }

        foreach (SeaLightRow light in effect.SeaLights)
        {
            ground.AddChild(nameof(SeaLight), new Vector2(light.XInM, 0))
                .AddComponent(new SeaLight(light) { SortingLayer = Backdrop.SeaLayer, SortingOrder = Backdrop.LightOrder });
        }

        if (effect.Sound is { } sound)
            carrier.AddChild("Sound").AddSoundWhenShown(sound);

        if (effect.ShakeInDegrees > 0)
            carrier.AddComponent(new ScreenShake { ShakeAmountInDegrees = effect.ShakeInDegrees });
    }

    /// <summary>Adds an effect that the game's code plays, as often as it likes.</summary>
    public static ParticleSystemGroupInitialiser AddEffectGroup(this SceneObject carrier, EffectRow effect)
    {
        carrier.AddEffect(effect);
        return carrier.AddComponent(new ParticleSystemGroupInitialiser());
    }

    /// <summary>Adds particles of a single look that tell when they have stopped.</summary>
    public static BroadcastingParticleSystem AddParticles(
        this SceneObject carrier, ParticleSettings look, int sortingLayer, int sortingOrder = 0)
    {
        carrier.AddComponent(new ParticleSystem(look) { SortingLayer = sortingLayer, SortingOrder = sortingOrder });
        return carrier.AddComponent(new BroadcastingParticleSystem());
    }

    /// <summary>
    /// The settings already hold the part's delay, scale and colours, and are cached in the part,
    /// so they must not be changed here. The index in the list decides what covers what, but only
    /// among parts in the same layer.
    /// </summary>
    private static ParticleSystem BuildPart(EffectPart part, int order) => new(part.Settings)
    {
        IsFollower = order > 0,
        SortingLayer = FindLayer(part.Plane),
        SortingOrder = order,
        Sprite = EffectLooks.FindPicture(part.Look) is { } picture ? Pictures.Find(picture) : null,
    };

    /// <summary>
    /// A new plane needs its own case here, or building the effect throws.
    /// </summary>
    private static int FindLayer(EffectPlane plane) => plane switch
    {
        EffectPlane.BeforeShips => SortingLayers.EFFECTS,
        EffectPlane.BehindHulls => SortingLayers.HULLS - 1,
        EffectPlane.OverWater => Backdrop.SprayLayer,
        _ => throw new ArgumentOutOfRangeException(nameof(plane), plane, null),
    };
}
