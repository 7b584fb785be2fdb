/*
 * Turns a row of points into a ribbon whose width and colour run from the first point to the last.
 * SetPoints stores the points, and Bounds and Draw both work from them afresh at each call, so a
 * changed point or width counts from the next call on.
 */
using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>A band through places in the world: laser beams.</summary>
public sealed class LineRenderer : Renderer
{
    private Vector2[] _points = new Vector2[2];

    public ReadOnlySpan<Vector2> Points => _points;

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    /// <summary>Colours from the first to the last point.</summary>
    public Gradient Colours { get; set; } = new(Colour.White, Colour.White);

    public BlendMode Blend { get; set; }

    public RibbonEmphasis Emphasis { get; set; }

    public override Rect Bounds
    {
        get
        {
            Vector2 min = _points[0];
            Vector2 max = min;
            foreach (Vector2 point in _points)
            {
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }

            Vector2 margin = new(MathF.Max(StartWidth, EndWidth));
            return Rect.FromCorners(min - margin, max + margin);
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        // The array is replaced only when the number of points changes; otherwise a span taken
        // earlier from Points shows the new values.
        if (points.Length != _points.Length)
            _points = new Vector2[points.Length];
        points.CopyTo(_points);
    }

    protected internal override void Draw(DrawList list)
    {
        Span<RibbonPoint> ribbon = RibbonScratch.Take(_points.Length);
        for (int i = 0; i < _points.Length; i++)
        {
            // Shares go by index, not distance: three points get 0, 0.5 and 1. The lower limit of
            // 1 keeps a single point from dividing 0 by 0.
            float share = i / MathF.Max(_points.Length - 1, 1);
            ribbon[i] = new RibbonPoint(_points[i], float.Lerp(StartWidth, EndWidth, share), Colours.Evaluate(share));
        }

        Ribbon.Draw(list, ribbon, Blend, Emphasis);
    }
}
