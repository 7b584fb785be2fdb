using System.Numerics;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Effects;

/// <summary>Builds a ship that sinks.</summary>
internal static class ShipDeathRecipe
{
    /// <summary>Where the origin of a ship is when it swims.</summary>
    private const float ShipYInM = Constants.WATER_LINE + ShipSettings.UsualYSpawnOffset;

    /// <summary>The ship lists before it goes down.</summary>
    private const float ListingShare = 0.6f;

    public static SceneObject Build(string name, ShipDeathRow row)
    {
        SceneObject death = new(name);
        SceneObject ship = death.AddChild("Ship", new Vector2(0, Backdrop.SeaLevel - ShipYInM));
        SpriteRenderer wreck = ship.AddChild("Hull", new Vector2(0, ShipYInM - Backdrop.SeaLevel))
            .AddSilhouette(BuildableContent.Units.Read(row.Ship).Silhouette, SortingLayers.UNITS);
        WaterMirror.AddTo(wreck);
        ship.AddChild("OnBoard").AddEffectGroup(row.OnBoard);
        death.AddChild("OnWater", new Vector2(0, Backdrop.SeaLevel - ShipYInM)).AddEffectGroup(row.OnWater);

        BroadcastingAnimationController sinking = death.AddComponent(new BroadcastingAnimationController());
        Vector3 afloat = ship.Transform.LocalPosition;
        death.AddComponent(new Animator(
            new AnimationClip("Sinking", row.SinkingTimeInS, Sink).AddMark(0, sinking.Started).AddMark(1, sinking.Done)));
        death.AddComponent(new ShipDeathInitialiser { Wreck = wreck });
        return death;

        void Sink(float time)
        {
            ship.Transform.LocalRotation = new Rotation(row.TiltInDegrees * Easing.InOut.Apply(MathF.Min(time / ListingShare, 1)));
            ship.Transform.LocalPosition = afloat - new Vector3(0, row.DepthInM * time * time, 0);
        }
    }
}
