using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>Draws the way that its object has taken in the last moments. It ends when the component stops running.</summary>
public sealed class TrailRenderer : Renderer
{
    private TrailPoint[] _points = new TrailPoint[16];
    private int _first;
    private int _count;
    private float _time;
    private Rect _pointBounds;

    /// <summary>How long a point of the way stays visible, in seconds of game time.</summary>
    public float Lifetime { get; set; } = 1;

    /// <summary>Width at the object, in metres.</summary>
    public float StartWidth { get; set; } = 0.1f;

    /// <summary>Width at the oldest point, in metres.</summary>
    public float EndWidth { get; set; }

    /// <summary>Colours from the object to the oldest point.</summary>
    public Gradient Colours { get; set; } = Gradient.FadeOut;

    public RibbonEmphasis Emphasis { get; set; }

    /// <summary>How far the object must move before the way gets another point, in metres.</summary>
    public float PointDistance { get; set; } = 0.1f;

    /// <summary>While false the way so far fades out and nothing is added.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>The points of the way that are still visible.</summary>
    public int PointCount => _count;

    public override Rect Bounds => _count > 0 ? _pointBounds : Rect.FromCentre(Transform.Position2D, Vector2.Zero);

    /// <summary>Forgets the way so far, as after a jump to another place.</summary>
    public void Clear()
    {
        _first = 0;
        _count = 0;
    }

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnShow()
    {
        _time += GameHost.Current.Clock.DeltaTime;
        while (_count > 0 && _time - At(0).Time >= Lifetime)
        {
            _first = Wrap(_first + 1);
            _count--;
        }

        if (IsEmitting)
            Follow(Transform.Position2D);
        MeasureBounds();
    }

    protected internal override void Draw(DrawList list)
    {
        if (_count < 2)
            return;

        Span<RibbonPoint> ribbon = RibbonScratch.Take(_count);
        for (int i = 0; i < _count; i++)
        {
            ref TrailPoint point = ref At(_count - 1 - i);
            float age = Math.Clamp((_time - point.Time) / Lifetime, 0, 1);
            ribbon[i] = new RibbonPoint(point.Position, float.Lerp(StartWidth, EndWidth, age), Colours.Evaluate(age));
        }

        Ribbon.Draw(list, ribbon, BlendMode.Normal, Emphasis);
    }

    /// <summary>Keeps the newest point on the object and leaves it behind once it is far enough from the one before.</summary>
    private void Follow(Vector2 position)
    {
        if (_count >= 2 && Vector2.DistanceSquared(At(_count - 2).Position, position) < PointDistance * PointDistance)
            _count--;
        if (_count == _points.Length)
            Grow();
        _count++;
        At(_count - 1) = new TrailPoint(position, _time);
    }

    private void MeasureBounds()
    {
        if (_count == 0)
            return;

        Vector2 min = At(0).Position;
        Vector2 max = min;
        for (int i = 1; i < _count; i++)
        {
            min = Vector2.MinNative(min, At(i).Position);
            max = Vector2.MaxNative(max, At(i).Position);
        }

        Vector2 margin = new(MathF.Max(StartWidth, EndWidth));
        _pointBounds = Rect.FromCorners(min - margin, max + margin);
    }

    private ref TrailPoint At(int index) => ref _points[Wrap(_first + index)];

    private int Wrap(int place) => place < _points.Length ? place : place - _points.Length;

    private void Grow()
    {
        TrailPoint[] larger = new TrailPoint[_points.Length * 2];
        for (int i = 0; i < _count; i++)
            larger[i] = At(i);
        _points = larger;
        _first = 0;
    }

    private readonly record struct TrailPoint(Vector2 Position, float Time);
}
