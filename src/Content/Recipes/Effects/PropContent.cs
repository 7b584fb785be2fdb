/*
 * Registers builders for small objects with the asset catalogue, under addresses derived from
 * their static keys. Each builder makes a new object per call and names it after the key it is
 * registered under, so the two must be changed together.
 */
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Makes the small things known that any scene may put anywhere.</summary>
public static class PropContent
{
    public static void Register(AssetCatalogue assets)
    {
        assets.RegisterTemplate(PrefabFetcher.GetAddress(StaticPrefabKeys.Effects.WaterChurn), BuildChurn);
        assets.RegisterTemplate(PrefabFetcher.GetAddress(StaticPrefabKeys.AudioSource), BuildAudioSource);
    }

    private static SceneObject BuildChurn()
    {
        SceneObject churn = new(StaticPrefabKeys.Effects.WaterChurn.PrefabName);
        // A single look needs no leader or followers, and shares the layer of effects before the
        // ships.
        churn.AddComponent(new ParticleSystem(EffectLooks.Churn) { SortingLayer = SortingLayers.EFFECTS });
        return churn;
    }

    private static SceneObject BuildAudioSource()
    {
        SceneObject source = new(StaticPrefabKeys.AudioSource.PrefabName);
        source.AddComponent(new SoundSource());
        return source;
    }
}
