using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>The light of sun or moon that shines round whatever stands before it, so that it is never lost.</summary>
internal sealed class Glare(Sky sky) : Renderer
{
    public override Rect Bounds => Backdrop.Everywhere;

    protected override void Draw(DrawList list)
    {
        Add(list, 1.7f, sky.Light.WithAlpha(0.2f));
        Add(list, 4, sky.Halo.WithAlpha(0.22f));
    }

    /// <param name="size">In diameters of the disc.</param>
    private void Add(DrawList list, float size, Colour colour)
    {
        Rect area = Rect.FromCentre(
            SkyLight.PlaceIn(list.View, sky), new Vector2(size * sky.LightSize * SkyLight.HeightOf(list.View, sky)));
        list.AddQuad(SoftShapes.Region(SoftShape.Glow), area, Matrix3x2.Identity, colour, BlendMode.Additive);
    }
}
