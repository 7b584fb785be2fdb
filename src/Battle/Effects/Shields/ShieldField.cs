using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Effects.Shields;

/// <summary>
/// The light of a shield that is up. It rises from below, twinkles, sends a wave through its cells from every hit, and
/// pales towards a warning colour as it weakens. It reaches beyond the fog that hides its cruiser, so that hides it too.
/// </summary>
public sealed class ShieldField(IDamagable shield, ShieldMesh mesh, Colour colour) : Renderer
{
    private const int MostWaves = 4;
    private const float WaveTimeInS = 0.7f;
    private const float WaveReachAtOneMetre = 2;
    private const float WaveWidthAtOneMetre = 0.5f;
    private const float RisingTimeInS = 0.9f;
    private const float RisingEdge = 0.3f;
    private const float TwinkleSpeed = 1.3f;
    private const float StrengthWhenEmpty = 0.75f;
    private const float WarningBelowShare = 0.4f;

    private static readonly Colour Warning = Colour.FromHex("#ff2d55");

    // Fields are drawn one at a time.
    private static Vertex[] _vertices = [];

    private readonly Wave[] _waves = new Wave[MostWaves];
    private readonly float _scale = MathF.Sqrt(mesh.Arc.RadiusInM);
    private int _latestWave;
    private float _raisedAtInS;
    private FogOfWar? _fog;

    private readonly record struct Wave(Vector2 Origin, float EndsAtInS);

    public override Rect Bounds => Rect.FromCentre(Transform.Position2D, new Vector2(2.2f * mesh.Arc.RadiusInM * MathF.Abs(Transform.Scale.Y)));

    private static float Now => GameHost.Current.Clock.Time;

    /// <summary>Sends a wave from the point of the rim that is nearest to a place in the world.</summary>
    public void ShowHit(Vector2 place)
    {
        Vector2 direction = Transform.InverseTransformPoint(place);

        // A beam hits in every step, and must not cut every wave short.
        if (direction == Vector2.Zero || _waves[_latestWave].EndsAtInS - Now > WaveTimeInS * (1 - 1f / MostWaves))
            return;

        _latestWave = (_latestWave + 1) % MostWaves;
        _waves[_latestWave] = new Wave(Vector2.Normalize(direction) * mesh.Arc.RadiusInM, Now + WaveTimeInS);
    }

    protected override void OnEnabled()
    {
        _raisedAtInS = Now;
        _fog = SceneObject.GetComponentInParents<IBuilding>()?.ParentCruiser?.Fog as FogOfWar;
    }

    protected override void Draw(DrawList list)
    {
        float visibility = 1 - (_fog?.Cover ?? 0);
        if (visibility <= 0)
            return;

        ReadOnlySpan<ShieldMesh.Point> points = mesh.Points;
        if (_vertices.Length < points.Length)
            _vertices = new Vertex[points.Length];

        float now = Now;
        float share = shield.Health / shield.MaxHealth;
        float strength = float.Lerp(StrengthWhenEmpty, 1, share);
        Colour tint = Colour.Lerp(Warning, colour, MathF.Min(share / WarningBelowShare, 1));
        float risenTo = float.Lerp(-1, 1 + 2 * RisingEdge, MathF.Min((now - _raisedAtInS) / RisingTimeInS, 1));
        Matrix3x2 toWorld = Transform.LocalToWorld;

        Vector2 sensor = new(float.NaN);
        float shown = 0, calm = 0, excitement = 0;
        for (int i = 0; i < points.Length; i++)
        {
            ShieldMesh.Point point = points[i];
            if (point.Sensor != sensor)
            {
                sensor = point.Sensor;
                float belowEdge = (risenTo - sensor.Y / mesh.Arc.RadiusInM) / RisingEdge;
                shown = Math.Clamp(belowEdge, 0, 1);
                excitement = MathF.Min(FindExcitement(sensor, now) + 0.6f * Peak(belowEdge - 1), 1);
                calm = point.Twinkle == 0 ? strength : strength * (1 + 0.7f * MathF.Sin(now * TwinkleSpeed + point.Twinkle));
            }

            float light = visibility * shown * MathF.Min(calm * point.Calm + excitement * point.Excited, 1);
            Colour lit = Colour.Lerp(tint, Colour.White, light * light * 0.6f).WithAlpha(light);
            _vertices[i] = new Vertex(Vector2.Transform(point.Place, toWorld), new Vector2(0.5f), lit.ToPremultiplied());
        }

        // Not additive: against a sky at noon that would be nothing but white.
        list.AddTriangles(Texture.White, _vertices.AsSpan(0, points.Length), mesh.Indices);
    }

    /// <summary>1 at 0, and nothing from 1 away on.</summary>
    private static float Peak(float at) => MathF.Max(0, 1 - MathF.Abs(at));

    private float FindExcitement(Vector2 place, float now)
    {
        float excitement = 0;
        foreach (Wave wave in _waves)
        {
            float left = (wave.EndsAtInS - now) / WaveTimeInS;
            if (left <= 0)
                continue;

            float distance = Vector2.Distance(place, wave.Origin) / _scale;
            float crest = Peak((distance - (1 - left) * WaveReachAtOneMetre) / WaveWidthAtOneMetre);
            excitement += left * (crest + left * Peak(distance));
        }

        return excitement;
    }
}
