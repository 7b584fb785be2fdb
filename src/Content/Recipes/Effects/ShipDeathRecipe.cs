using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Effects;
using Ironwake.Effects.Deaths;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Builds a ship that sinks.</summary>
internal static class ShipDeathRecipe
{
    /// <summary>Where the origin of a ship is when it swims.</summary>
    private const float ShipYInM = -1.75f;

    /// <summary>The ship lists before it goes down.</summary>
    private const float ListingShare = 0.6f;

    public static SceneObject Build(string name, ShipDeathRow row)
    {
        SceneObject death = new(name);
        SceneObject ship = death.AddChild("Ship", new Vector2(0, Backdrop.SeaLevel - ShipYInM));
        SpriteRenderer wreck = ship.AddChild("Hull", new Vector2(0, ShipYInM - Backdrop.SeaLevel)).AddComponent(
            new SpriteRenderer(BuildableContent.Units.Read(row.Ship).Silhouette) { Tint = Colour.Black, SortingLayer = SortingLayers.UNITS });
        WaterMirror.AddTo(wreck);
        AddEffect(ship.AddChild("OnBoard"), row.OnBoard);
        AddEffect(death.AddChild("OnWater", new Vector2(0, Backdrop.SeaLevel - ShipYInM)), row.OnWater);

        BroadcastingAnimationController sinking = death.AddComponent(new BroadcastingAnimationController());
        Vector3 afloat = ship.Transform.LocalPosition;
        death.AddComponent(new Animator(
            new AnimationClip("Sinking", row.SinkingTimeInS, Sink).AddMark(0, sinking.Started).AddMark(1, sinking.Done)));
        death.AddComponent(new ShipDeathInitialiser { Wreck = wreck });
        return death;

        static void AddEffect(SceneObject carrier, EffectRow effect)
        {
            carrier.AddEffect(effect);
            carrier.AddComponent(new ParticleSystemGroupInitialiser());
        }

        void Sink(float time)
        {
            ship.Transform.LocalRotation = new Rotation(row.TiltInDegrees * Easing.InOut.Apply(MathF.Min(time / ListingShare, 1)));
            ship.Transform.LocalPosition = afloat - new Vector3(0, row.DepthInM * time * time, 0);
        }
    }
}
