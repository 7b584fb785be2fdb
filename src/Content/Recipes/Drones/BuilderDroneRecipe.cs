using System.Numerics;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Recipes.Drones;

/// <summary>Builds the little drones that hover over all work and weld.</summary>
public static class BuilderDroneRecipe
{
    private const float RoundInS = 7;
    private const int ArcsInRound = 41;

    /// <summary>Small enough that four of them leave a deck building in sight.</summary>
    private const float BodyScale = 0.8f;

    private static readonly Vector2 ArmTip = new(0.28f, -0.28f);
    private static readonly Vector2 Eye = new(0.08f, 0.03f);
    private static readonly Colour Arc = Colour.FromHex("#ffb84a");
    private static readonly Colour WorkLight = Colour.FromHex("#3f6cb8").WithAlpha(0.55f);

    private static readonly ParticleSettings WeldingSparks = new()
    {
        IsLooping = true,
        MaxParticles = 10,
        RatePerS = 12,
        LifetimeInS = new ValueRange(0.25f, 0.6f),
        SpeedInMPerS = new ValueRange(0.5f, 2.4f),
        GravityScale = 0.7f,
        SizeInM = new ValueRange(0.06f, 0.11f),
        StretchInS = 0.05f,
        Colour = EffectColours.Yellow,
        OtherColour = EffectColours.Orange,
        ColourOverLifetime = Gradient.FadeOut,
    };

    public static void Register(AssetCatalogue assets) =>
        assets.RegisterTemplate(PrefabFetcher.GetAddress(StaticPrefabKeys.Effects.BuilderDrone), Build);

    private static SceneObject Build()
    {
        SceneObject drone = new("BuilderDrone");
        drone.AddComponent(new DroneController());

        SceneObject body = drone.AddChild("Body");
        body.Transform.LocalScale = new Vector3(BodyScale);
        body.AddSilhouette("Drones/Builder", SortingLayers.DRONES);

        // Without a light behind it, a drone that repairs the hull is black on black. Buildings stay before it.
        // It is not added light, or a crew's lamps would burn a white hole into the sky.
        body.AddChild("WorkLight").AddComponent(
            new SpriteRenderer(new SoftSprite(SoftShape.Glow, 2)) { Tint = WorkLight, SortingLayer = SortingLayers.BUILDINGS - 1 });
        body.AddChild("Eye", Eye).AddLight(new SoftSprite(SoftShape.Spark, 0.25f), Arc, SortingLayers.DRONES + 1);
        SpriteRenderer arc = body.AddChild("Arc", ArmTip).AddLight(new SoftSprite(SoftShape.Spark, 0.6f), Arc, SortingLayers.DRONES + 1);
        ParticleSystem sparks = arc.SceneObject.AddComponent(new ParticleSystem(WeldingSparks) { SortingLayer = arc.SortingLayer });

        drone.AddComponent(new Ornament(RoundInS, Hover));
        return drone;

        // Two lazy loops a round, and the arc burns in short fits in the first half of each.
        void Hover(float time)
        {
            float turn = time * MathF.Tau;
            body.Transform.LocalPosition = new Vector3(0.5f * MathF.Sin(turn), 0.22f * MathF.Sin(2 * turn), 0);
            body.Transform.LocalRotation = new Rotation(-7 * MathF.Cos(turn));
            arc.IsEnabled = MathF.Sin(2 * turn) > 0 && (int)(time * ArcsInRound) % 3 != 0;
            if (arc.IsEnabled)
                sparks.Play();
            else
                sparks.Stop();
        }
    }
}
