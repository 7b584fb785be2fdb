using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>A band through points that code sets: laser beams, range marks.</summary>
public sealed class LineRenderer : Renderer
{
    private Vector2[] _points = new Vector2[2];

    /// <summary>How many points the line has. New ones lie at the origin until they are set.</summary>
    public int PointCount
    {
        get => _points.Length;
        set
        {
            if (value != _points.Length)
                Array.Resize(ref _points, value);
        }
    }

    public ReadOnlySpan<Vector2> Points => _points;

    /// <summary>Whether the points are places in the world or move with the object.</summary>
    public bool IsInWorldSpace { get; set; } = true;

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
            if (_points.Length == 0)
                return Rect.FromCentre(Transform.Position2D, Vector2.Zero);

            Vector2 min = ToWorld(_points[0]);
            Vector2 max = min;
            for (int i = 1; i < _points.Length; i++)
            {
                Vector2 point = ToWorld(_points[i]);
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }

            Vector2 margin = new(MathF.Max(StartWidth, EndWidth));
            return Rect.FromCorners(min - margin, max + margin);
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        PointCount = points.Length;
        points.CopyTo(_points);
    }

    protected internal override void Draw(DrawList list)
    {
        Span<RibbonPoint> ribbon = RibbonScratch.Take(_points.Length);
        for (int i = 0; i < _points.Length; i++)
        {
            float share = i / MathF.Max(_points.Length - 1, 1);
            ribbon[i] = new RibbonPoint(ToWorld(_points[i]), float.Lerp(StartWidth, EndWidth, share), Colours.Evaluate(share));
        }

        Ribbon.Draw(list, ribbon, Blend, Emphasis);
    }

    private Vector2 ToWorld(Vector2 point) => IsInWorldSpace ? point : Transform.TransformPoint(point);
}
