using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>Puts lights on silhouettes. The windows and lamps of units show their side.</summary>
public static class LightRecipe
{
    /// <summary>Over all silhouettes of the layer.</summary>
    private const int LightOrder = 5;

    private const float HaloInM = 0.36f;
    private const float HaloStrength = 0.22f;

    // What is left of a unit's lights when the whole sea is in view.
    private static readonly Vector2 LeastWindowInPixels = new(2);
    private static readonly Vector2 LeastLampInPixels = new(11);

    /// <param name="origin">From where the rows measure.</param>
    public static void AddLights(this SceneObject carrier, IReadOnlyList<LightRow> lights, Vector2 origin, int sortingLayer)
    {
        foreach (LightRow light in lights)
        {
            (SoftShape shape, Vector2 usualSize) = FindLook(light.Look);
            Vector2 size = new(light.WidthInM ?? usualSize.X, light.HeightInM ?? usualSize.Y);
            Add(light, new SoftSprite(shape, size), light.Colour.A);
            if (light.Look == LightLook.Window)
                Add(light, new SoftSprite(SoftShape.Glow, size + new Vector2(HaloInM)), light.Colour.A * HaloStrength);
        }

        void Add(LightRow light, Sprite picture, float strength)
        {
            // Blinking takes over the opacity, so the strength goes into the colour.
            Colour tint = Colour.Lerp(Colour.Black, light.Colour, strength).WithAlpha(1);
            SceneObject lamp = carrier.AddChild("Light", origin + new Vector2(light.XInM, light.YInM));
            SpriteRenderer line = lamp.AddLight(picture, tint, sortingLayer, LightOrder);
            (line.Count, line.Spacing) = (light.Count, light.SpacingInM);
            if (sortingLayer == SortingLayers.UNITS && light.Look != LightLook.Glow)
            {
                lamp.Tag = SideMarkings.LightTag;
                line.LeastSizeInPixels = light.Look == LightLook.Window ? LeastWindowInPixels : LeastLampInPixels;
            }

            if (light.BlinkInS > 0)
                lamp.AddComponent(new Blinking { BlinkTiming = light.BlinkInS });
        }
    }

    private static (SoftShape Shape, Vector2 Size) FindLook(LightLook look) => look switch
    {
        LightLook.Window => (SoftShape.Solid, new Vector2(0.09f, 0.06f)),
        LightLook.Lamp => (SoftShape.Spark, new Vector2(0.34f)),
        LightLook.Glow => (SoftShape.Glow, new Vector2(0.8f)),
        _ => throw new ArgumentOutOfRangeException(nameof(look), look, null),
    };
}
