using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Hulls;

/// <summary>Lit windows in a row, from left to right.</summary>
internal readonly record struct LampRow(Vector2 First, int Count, float Spacing);

/// <summary>The lit windows of a ship. Now and then somebody switches one off.</summary>
internal sealed class Lamps(LampRow[] rows) : Renderer
{
    private static readonly Vector2 WindowSize = new(0.14f, 0.09f);
    private static readonly Colour Light = Colour.FromHex("#ffce7c");
    private static readonly Vector2 LargestShip = new(36, 26);

    public override Rect Bounds => Rect.FromCentre(Transform.Position2D, LargestShip);

    protected override void Draw(DrawList list)
    {
        TextureRegion window = SoftShapes.Region(SoftShape.Solid);
        TextureRegion glow = SoftShapes.Region(SoftShape.Glow);
        Matrix3x2 toWorld = Transform.LocalToWorld;
        int minute = (int)(GameHost.Current.Clock.Time / 5);
        int number = 0;
        foreach (ref readonly LampRow row in rows.AsSpan())
        {
            for (int i = 0; i < row.Count; i++)
            {
                number++;
                if ((number * 7 + minute) % 23 == 0)
                    continue;
                Vector2 place = row.First + new Vector2(i * row.Spacing, 0);
                list.AddQuad(window, Rect.FromCentre(place, WindowSize), toWorld, Light);
                list.AddQuad(
                    glow, Rect.FromCentre(place, WindowSize * 6), toWorld, Light.WithAlpha(0.2f), BlendMode.Additive);
            }
        }
    }
}
