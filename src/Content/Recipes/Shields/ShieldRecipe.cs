/*
 * Builds a shield as a child of its carrier: a collision shape, a visible field, an optional
 * health bar, the controller that ties these together, and the shards. The three public methods
 * differ only in shape and controller and leave the rest to Add. The shield object stands at the
 * point that guns aim at, which for a sector is not the middle of the circle. Whatever is measured
 * from that middle therefore has the aim point taken off again.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Shields;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Effects.Shields;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Shields;

/// <summary>Gives a building or a ship its shield.</summary>
internal static class ShieldRecipe
{
    /// <summary>Behind every silhouette, so that they stay black and stand out against it.</summary>
    private const int SortingLayer = SortingLayers.HULLS - 1;

    private const int SectorSteps = 8;
    private const float SectorThicknessInM = 0.4f;
    private const float HealthBarGapInM = 0.3f;
    /// <summary>
    /// Multiplied by the root of the radius, so bars grow more slowly than shields: 0.9 m at a
    /// radius of 1 m, 1.8 m at 4 m.
    /// </summary>
    private const float HealthBarWidthAtOneMetre = 0.9f;

    /// <param name="foot">From where the row measures.</param>
    public static void AddRoundShield(this SceneObject carrier, ShieldRow row, Vector2 foot) =>
        Add(carrier, row, foot, new CircleShape(row.Settings.RadiusInM), (shape, visuals, healthBar) =>
            new ShieldController(row.Settings) { CircleCollider = shape, Visuals = visuals, HealthBar = healthBar });

    /// <inheritdoc cref="AddRoundShield"/>
    public static void AddSectorShield(this SceneObject carrier, ShieldRow row, Vector2 foot) =>
        Add(carrier, row, foot, CreateSector(row.Mesh.Arc), (shape, visuals, healthBar) =>
            new SectorShieldController(row.Settings) { PolygonCollider = shape, Visuals = visuals, HealthBar = healthBar });

    /// <inheritdoc cref="AddRoundShield"/>
    public static void AddGrapheneShield(this SceneObject carrier, ShieldRow row, Vector2 foot) =>
        Add(carrier, row, foot, CreateSector(row.Mesh.Arc), (shape, visuals, healthBar) =>
            new GrapheneSectorShieldController(row.Settings) { PolygonCollider = shape, Visuals = visuals, HealthBar = healthBar });

    private static void Add<TShape>(
        SceneObject carrier, ShieldRow row, Vector2 foot, TShape shape, Func<TShape, SceneObject, HealthBarController?, Shield> create)
        where TShape : Shape
    {
        ShieldArc arc = row.Mesh.Arc;
        // Zero for a closed arc, so a round shield's circle keeps its middle. An open arc moves
        // the whole object out, and the shape with it.
        Vector2 aimPoint = FindAimPoint(arc);
        SceneObject shieldObject = carrier.AddChild("Shield", foot + new Vector2(row.XInM, row.YInM) + aimPoint);
        shieldObject.Layer = PhysicsLayers.SHIELDS;
        // Back at the middle of the circle, from where the mesh is laid out.
        SceneObject visuals = shieldObject.AddChild("Visuals", -aimPoint);
        // The gap belongs to the default alone: a radius of 4 m puts the bar at 4.3 m, whereas a
        // height from the row is taken as it stands and also makes the bar fixed. Without a bar
        // the controller gets null.
        HealthBarController? healthBar = row.HasHealthBar
            ? shieldObject.AddHealthBar(
                new Vector2(0, row.HealthBarYInM ?? arc.RadiusInM + HealthBarGapInM) - aimPoint,
                HealthBarWidthAtOneMetre * MathF.Sqrt(arc.RadiusInM),
                isFixed: row.HealthBarYInM is not null)
            : null;

        // The inner call runs first, so the shape is already on the object when the controller is
        // created and added. The field then needs the shield, and the effects need both.
        Shield shield = shieldObject.AddComponent(create(shieldObject.AddComponent(shape), visuals, healthBar));
        ShieldField field = visuals.AddComponent(new ShieldField(shield, row.Mesh, row.Colour) { SortingLayer = SortingLayer });
        shieldObject.AddComponent(new ShieldEffects(shield, row.Mesh, field, shieldObject.AddChild("Shards").AddComponent(CreateShards(row))));
    }

    /// <summary>Guns aim at the shield's own place, so that of a sector must lie in it.</summary>
    private static Vector2 FindAimPoint(ShieldArc arc) =>
        arc.IsClosed ? Vector2.Zero : arc.FindDirection(0.5f) * (arc.RadiusInM - SectorThicknessInM / 2);

    private static PolygonShape CreateSector(ShieldArc arc)
    {
        // Eight steps have nine ends, so both edges of the sector get nine corners, the first and
        // last exactly on its limits.
        Vector2[] directions = [.. Enumerable.Range(0, SectorSteps + 1).Select(step => arc.FindDirection(step / (float)SectorSteps))];
        // Out along the outer edge and back along the inner one; without the reversal the outline
        // would cross itself.
        return new PolygonShape([.. Edge(arc.RadiusInM), .. Edge(arc.RadiusInM - SectorThicknessInM).Reverse()]);

        // Corners are relative to the shield object, which stands at the aim point.
        IEnumerable<Vector2> Edge(float radius) => directions.Select(direction => direction * radius - FindAimPoint(arc));
    }

    /// <summary>
    /// Leaves room for one shard per cell of the mesh, enough for the whole shield to break at
    /// once.
    /// </summary>
    private static ParticleSystem CreateShards(ShieldRow row) => new(new ParticleSettings
    {
        MaxParticles = row.Mesh.Cells.Count,
        Colour = row.Colour.WithAlpha(0.7f),
        ColourOverLifetime = Gradient.FadeOut,
        SizeOverLifetime = new Curve(1, 0.3f),
        GravityScale = 0.25f,
    })
    {
        Sprite = Pictures.Find("Effects/ShieldCell"),
        SortingLayer = SortingLayer,
    };
}
