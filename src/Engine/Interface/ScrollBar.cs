using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Engine.Interface;

/// <summary>Shows which part of a scroll view's content is seen, unless all of it is.</summary>
public sealed class ScrollBar(ScrollView view) : Graphic
{
    private const float AllOfIt = 0.999f;
    private const float LeastShare = 0.08f;

    protected internal override void Draw(DrawList list, Colour tint)
    {
        Vector2 seen = view.IsVertical ? view.SeenShare with { X = 1 } : view.SeenShare with { Y = 1 };
        if (seen is { X: > AllOfIt, Y: > AllOfIt })
            return;

        Rect track = RectTransform.Area;
        Vector2 size = track.Size * Vector2.Max(seen, new Vector2(LeastShare));
        Vector2 corner = track.Min + (track.Size - size) * view.NormalisedPosition;
        RoundedRectangle.Draw(list, Rect.FromCorners(corner, corner + size), Math.Min(size.X, size.Y) / 2, Transform.LocalToWorld, tint);
    }
}
