using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Screens.Chart;

/// <summary>The dots that drift along the course from one level's plate to the next.</summary>
/// <param name="from">The middle of a plate, seen from the trail's object.</param>
internal sealed class Trail(Vector2 from, Vector2 to) : Graphic
{
    private const float DotSize = 7;
    private const float Pitch = 16;
    private const float DotsPerS = 0.6f;
    private const int NumOfStrides = 400;

    /// <summary>The course leaves the upper plate at its foot, and meets the lower one from the side.</summary>
    private readonly Vector2 _bend = to.Y < from.Y ? new Vector2(from.X, to.Y) : new Vector2(to.X, from.Y);

    protected override void Draw(DrawList list, Colour tint)
    {
        float untilNextDot = GameHost.Current.Clock.RealTime * DotsPerS % 1 * Pitch;
        Vector2 last = from;
        for (int stride = 1; stride <= NumOfStrides; stride++)
        {
            float share = (float)stride / NumOfStrides;
            Vector2 next = Vector2.Lerp(Vector2.Lerp(from, _bend, share), Vector2.Lerp(_bend, to, share), share);
            float length = Vector2.Distance(last, next);
            if (untilNextDot < length)
            {
                DrawDot(list, Vector2.Lerp(last, next, untilNextDot / length), tint);
                untilNextDot += Pitch;
            }

            untilNextDot -= length;
            last = next;
        }
    }

    private static float FindDistance(Vector2 place, Vector2 plate) =>
        Vector2.Max(Vector2.Abs(place - plate) - LevelMarker.PlateSize / 2, Vector2.Zero).Length();

    /// <summary>Dots grow out of one plate and shrink into the other.</summary>
    private void DrawDot(DrawList list, Vector2 place, Colour tint)
    {
        float size = DotSize * Math.Min(Math.Min(FindDistance(place, from), FindDistance(place, to)) / Pitch, 1);
        if (size > 0)
            RoundedRectangle.Draw(list, Rect.FromCentre(place, new Vector2(size)), size / 2, Transform.LocalToWorld, tint);
    }
}
