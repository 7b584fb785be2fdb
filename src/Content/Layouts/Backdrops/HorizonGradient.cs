using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>
/// Fills the view with colours from the horizon upwards or downwards. They keep their shares of the view at any zoom.
/// </summary>
/// <param name="reach">How much of the way to the view's edge is filled: 1 is up to the top, -1 down to the bottom.</param>
internal sealed class HorizonGradient(Gradient colours, float reach) : Renderer
{
    private static readonly int[] QuadIndices = [0, 1, 2, 2, 1, 3];

    public override Rect Bounds => Backdrop.Everywhere;

    protected override void Draw(DrawList list)
    {
        Rect view = list.View;
        float edge = reach > 0 ? view.Max.Y : view.Y;
        float height = (edge - Backdrop.SeaLevel) * MathF.Abs(reach);
        if (height * reach <= 0)
            return;

        ReadOnlySpan<GradientKey> keys = colours.Keys;
        Span<Vertex> corners = stackalloc Vertex[4];
        for (int i = 1; i < keys.Length; i++)
        {
            SetRow(corners[..2], view, Backdrop.SeaLevel + height * keys[i - 1].At, keys[i - 1].Colour);
            SetRow(corners[2..], view, Backdrop.SeaLevel + height * keys[i].At, keys[i].Colour);
            list.AddTriangles(Texture.White, corners, QuadIndices);
        }
    }

    private static void SetRow(Span<Vertex> row, Rect view, float y, Colour colour)
    {
        uint packed = colour.ToPremultiplied();
        row[0] = new Vertex(new Vector2(view.X, y), new Vector2(0.5f), packed);
        row[1] = new Vertex(new Vector2(view.Max.X, y), new Vector2(0.5f), packed);
    }
}
