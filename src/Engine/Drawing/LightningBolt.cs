using System.Numerics;

namespace Ironwake.Engine.Drawing;

/// <summary>A jagged flash between two places in the world that flickers for a moment each time it is triggered.</summary>
public sealed class LightningBolt : Renderer
{
    // Halving a stretch so many times gives the bolt its corners.
    private const int Halvings = 5;
    private const int CornerCount = (1 << Halvings) + 1;
    private const int BranchCount = 3;
    private const int BranchCornerCount = 9;
    private const float FlickerTime = 0.045f;
    private const float Duration = 0.35f;

    // A bolt as wide as this part of its length would look like a tangle.
    private const float Jaggedness = 0.11f;

    private readonly Vector2[] _corners = new Vector2[CornerCount];
    private readonly Vector2[] _branches = new Vector2[BranchCount * BranchCornerCount];
    private float _age = float.PositiveInfinity;
    private float _nextFlicker;
    private float _brightness;

    public Vector2 Start { get; set; }

    public Vector2 End { get; set; }

    /// <summary>Width of the white core, in metres.</summary>
    public float Width { get; set; } = 0.08f;

    /// <summary>The colour of the light around the core.</summary>
    public Colour Glow { get; set; } = new(0.35f, 0.55f, 1);

    /// <summary>Of the coloured body around the core.</summary>
    public RibbonEmphasis Emphasis { get; set; }

    public bool IsVisible => _age < Duration;

    public override Rect Bounds
    {
        get
        {
            Vector2 margin = new(Vector2.Distance(Start, End) * Jaggedness * 3 + Width * 8);
            return Rect.FromCorners(Vector2.Min(Start, End) - margin, Vector2.Max(Start, End) + margin);
        }
    }

    /// <summary>Lets the bolt strike from <see cref="Start"/> to <see cref="End"/>.</summary>
    public void Trigger()
    {
        _age = 0;
        Flicker();
    }

    protected internal override void OnDisabled() => _age = float.PositiveInfinity;

    protected internal override void OnLateFrame()
    {
        if (!IsVisible)
            return;

        _age += GameHost.Current.Clock.DeltaTime;
        if (_age >= _nextFlicker)
            Flicker();
    }

    protected internal override void Draw(DrawList list)
    {
        if (!IsVisible)
            return;

        float strength = _brightness * (1 - _age / Duration * 0.7f);
        DrawStroke(list, _corners, Width * 12, Width * 12, Glow.WithAlpha(0.2f * strength));
        DrawStroke(list, _corners, Width * 2.8f, Width * 2.8f, Glow.WithAlpha(strength), BlendMode.Normal, Emphasis);
        DrawStroke(list, _corners, Width, Width, Colour.White.WithAlpha(strength));
        DrawEnd(list, Start, strength);
        DrawEnd(list, End, strength);
        for (int i = 0; i < BranchCount; i++)
        {
            ReadOnlySpan<Vector2> branch = _branches.AsSpan(i * BranchCornerCount, BranchCornerCount);
            DrawStroke(list, branch, Width * 2.4f, 0, Glow.WithAlpha(strength), BlendMode.Normal, Emphasis);
            DrawStroke(list, branch, Width * 0.6f, 0, Colour.White.WithAlpha(0.8f * strength));
        }
    }

    private static void DrawStroke(
        DrawList list, ReadOnlySpan<Vector2> corners, float startWidth, float endWidth, Colour colour, BlendMode blend = BlendMode.Additive,
        RibbonEmphasis emphasis = default)
    {
        Span<RibbonPoint> ribbon = RibbonScratch.Take(corners.Length);
        for (int i = 0; i < corners.Length; i++)
            ribbon[i] = new RibbonPoint(corners[i], float.Lerp(startWidth, endWidth, i / (corners.Length - 1f)), colour);
        // A wide stroke would end in a hard edge.
        ribbon[0] = ribbon[0] with { Colour = colour.WithAlpha(0) };
        ribbon[^1] = ribbon[^1] with { Colour = colour.WithAlpha(0) };
        Ribbon.Draw(list, ribbon, blend, emphasis);
    }

    private void DrawEnd(DrawList list, Vector2 place, float strength)
    {
        TextureRegion light = SoftShapes.Region(SoftShape.Spark);
        Rect area = Rect.FromCentre(place, new Vector2(Width * 18));
        list.AddQuad(light, area, Matrix3x2.Identity, Colour.Lerp(Glow, Colour.White, 0.4f).WithAlpha(strength), BlendMode.Additive);
    }

    /// <summary>Finds a new way and brightness.</summary>
    private void Flicker()
    {
        _nextFlicker = _age + FlickerTime;
        _brightness = Between(0.55f, 1);
        Break(_corners, Start, End);
        for (int i = 0; i < BranchCount; i++)
        {
            int from = LookRandom.Source.Next(CornerCount / 6, CornerCount * 4 / 5);
            Vector2 way = (End - Start) * Between(0.12f, 0.28f);
            Vector2 aside = new Vector2(-way.Y, way.X) * Between(-0.9f, 0.9f);
            Break(_branches.AsSpan(i * BranchCornerCount, BranchCornerCount), _corners[from], _corners[from] + way + aside);
        }
    }

    /// <summary>Breaks a straight way again and again in the middle, each time half as far.</summary>
    private static void Break(Span<Vector2> corners, Vector2 from, Vector2 to)
    {
        corners[0] = from;
        corners[^1] = to;
        float reach = Vector2.Distance(from, to) * Jaggedness;
        for (int stretch = corners.Length - 1; stretch > 1; stretch /= 2, reach /= 2)
        {
            for (int i = 0; i + stretch < corners.Length; i += stretch)
            {
                Vector2 way = corners[i + stretch] - corners[i];
                float length = way.Length();
                Vector2 aside = length > 0 ? new Vector2(-way.Y, way.X) / length : Vector2.Zero;
                corners[i + stretch / 2] = corners[i] + way / 2 + aside * Between(-reach, reach);
            }
        }
    }

    private static float Between(float min, float max) => float.Lerp(min, max, LookRandom.Source.NextSingle());
}
