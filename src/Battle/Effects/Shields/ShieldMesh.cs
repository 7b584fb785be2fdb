using System.Numerics;
using System.Runtime.InteropServices;

namespace Ironwake.Effects.Shields;

/// <summary>The outline of a shield around its object's place: a circle, or a piece of one. Angles are in radians.</summary>
public readonly record struct ShieldArc(float RadiusInM, float FromAngle, float ToAngle)
{
    /// <summary>The share of a piece, at each end, over which it fades out.</summary>
    private const float FadingShare = 0.14f;

    public bool IsClosed => ToAngle - FromAngle >= MathF.Tau - 0.001f;

    /// <param name="along">From 0 at one end to 1 at the other.</param>
    public Vector2 FindDirection(float along)
    {
        (float sin, float cos) = MathF.SinCos(float.Lerp(FromAngle, ToAngle, along));
        return new Vector2(cos, sin);
    }

    /// <summary>How much of the shield is seen in a direction, from 0 to 1.</summary>
    public float FindPresence(Vector2 direction)
    {
        if (IsClosed)
            return 1;

        float fromMiddle = MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(direction), FindDirection(0.5f)), -1, 1));
        return Math.Clamp((0.5f - fromMiddle / (ToAngle - FromAngle)) / FadingShare, 0, 1);
    }
}

/// <summary>
/// The triangles of a shield: a skin that is brightest at its rim, and a honeycomb wrapped around it like around a
/// ball. All shields of one outline share it.
/// </summary>
public sealed class ShieldMesh
{
    private const int CellCorners = 6;
    private const float CellSizeAtOneMetre = 0.21f;
    private const float CellFill = 0.9f;
    private const float RimStepInRadians = 0.07f;

    /// <summary>A piece of a circle has nothing further in than this share of its radius.</summary>
    private const float InnerEdgeOfPiece = 0.72f;

    private readonly List<Point> _points = [];
    private readonly List<int> _indices = [];
    private readonly List<Cell> _cells = [];

    public ShieldMesh(ShieldArc arc)
    {
        Arc = arc;
        AddSkin();
        AddCells();
    }

    /// <param name="Sensor">The place whose light it shows; the same for all corners of a cell.</param>
    /// <param name="Calm">How strong it is while nothing happens.</param>
    /// <param name="Excited">How much stronger a wave makes it.</param>
    /// <param name="Twinkle">Where in its slow twinkling it begins; 0 for steady light.</param>
    public readonly record struct Point(Vector2 Place, Vector2 Sensor, float Calm, float Excited, float Twinkle);

    public readonly record struct Cell(Vector2 Place, float SizeInM);

    public ShieldArc Arc { get; }

    public ReadOnlySpan<Point> Points => CollectionsMarshal.AsSpan(_points);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public IReadOnlyList<Cell> Cells => _cells;

    private void AddSkin()
    {
        float radius = Arc.RadiusInM;
        float line = 0.018f * MathF.Sqrt(radius);
        (float Radius, float Calm, float Excited)[] rings =
        [
            (Arc.IsClosed ? 0 : radius * InnerEdgeOfPiece, Arc.IsClosed ? 0.03f : 0, 0),
            (radius * 0.8f, 0.07f, 0.05f),
            (radius * 0.93f, 0.16f, 0.2f),
            (radius - 2 * line, 0.34f, 0.5f),
            (radius - line, 0.9f, 1),
            (radius, 0.9f, 1),
            (radius + line, 0.2f, 0.6f),
            (radius + 7 * line, 0, 0),
        ];

        int steps = (int)MathF.Ceiling((Arc.ToAngle - Arc.FromAngle) / RimStepInRadians);
        for (int step = 0; step <= steps; step++)
        {
            Vector2 direction = Arc.FindDirection(step / (float)steps);
            float presence = Arc.FindPresence(direction);
            for (int ring = 0; ring < rings.Length; ring++)
            {
                int at = _points.Count;
                Vector2 place = direction * rings[ring].Radius;
                _points.Add(new Point(place, place, presence * rings[ring].Calm, presence * rings[ring].Excited, Twinkle: 0));
                if (step > 0 && ring > 0)
                    _indices.AddRange([at, at - 1, at - rings.Length, at - 1, at - rings.Length - 1, at - rings.Length]);
            }
        }
    }

    private void AddCells()
    {
        float size = CellSizeAtOneMetre * MathF.Sqrt(Arc.RadiusInM);
        float toRim = Arc.RadiusInM * MathF.PI / 2;
        int reach = (int)(toRim / size);
        for (int column = -reach; column <= reach; column++)
        {
            for (int row = -reach; row <= reach; row++)
            {
                Vector2 flat = size * new Vector2(1.5f * column, MathF.Sqrt(3) * (row + (column & 1) / 2f) + 0.3f);
                if (flat.Length() < toRim - size)
                    AddCell(flat, size * CellFill);
            }
        }
    }

    private void AddCell(Vector2 flat, float size)
    {
        Vector2 middle = Wrap(flat);
        float outwards = middle.Length() / Arc.RadiusInM;
        float presence = Arc.FindPresence(middle);
        if (!Arc.IsClosed)
            presence *= Math.Clamp((outwards - InnerEdgeOfPiece) / (1 - InnerEdgeOfPiece) * 2, 0, 1);
        if (presence <= 0)
            return;

        float calm = presence * (0.02f + 0.2f * MathF.Pow(outwards, 5));
        float twinkle = 1 + _cells.Count * _cells.Count * 0.618f % MathF.Tau;
        _cells.Add(new Cell(middle, 2 * size * MathF.Sqrt(presence * MathF.Cos(flat.Length() / Arc.RadiusInM))));

        int first = _points.Count;
        _points.Add(new Point(middle, middle, Calm: 0, 0.2f * presence, twinkle));
        for (int corner = 0; corner < CellCorners; corner++)
        {
            (float sin, float cos) = MathF.SinCos(corner * MathF.Tau / CellCorners);
            _points.Add(new Point(Wrap(flat + size * new Vector2(cos, sin)), middle, calm, 0.8f * presence, twinkle));
            _indices.AddRange([first, first + 1 + corner, first + 1 + (corner + 1) % CellCorners]);
        }
    }

    private Vector2 Wrap(Vector2 flat) => Vector2.Normalize(flat) * Arc.RadiusInM * MathF.Sin(flat.Length() / Arc.RadiusInM);
}
