/*
 * Turns a projectile's type and row into an object with a body, a hitting circle, a silhouette, a
 * light and a trail. The type, not the row, decides which controller steers it and whether it gets
 * an engine with flame and exhaust. The visible parts are made first and handed on together,
 * because the controllers work on those same renderers. The tracer comes last, as it needs the
 * finished controller.
 */
using System.Numerics;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Projectiles;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Projectiles;

/// <summary>Builds a projectile from its row. It flies along its x axis.</summary>
internal static class ProjectileRecipe
{
    /// <summary>
    /// The body is drawn over the lights, which hides the front end of the flame that reaches into
    /// it.
    /// </summary>
    private const int BodyOrder = 2;
    private const int LightOrder = 1;
    private const float LeastTrailWidthInPixels = 3.6f;

    private static readonly Colour FlameColour = Colour.FromHex("#ffb45e");

    public static SceneObject Build(ProjectileType type, ProjectileRow row)
    {
        SceneObject projectile = new(type.ToString()) { Layer = PhysicsLayers.PROJECTILES };
        projectile.AddComponent(new Body { GravityScale = row.Stats.GravityScale });
        // This circle is what hits, whatever the size of the picture. The row has checked on
        // reading that its radius is positive.
        projectile.AddComponent(new CircleShape(row.RadiusInM));

        // The silhouette sits on the projectile itself, while the light gets a child object of its
        // own. Without a picture the body renderer still exists but shows nothing, so controllers
        // can count on having one.
        Parts parts = new(
            projectile.AddSilhouette(FindPicture(row), SortingLayers.PROJECTILES, BodyOrder),
            AddLight(projectile, Vector2.Zero, new SoftSprite(SoftShape.Spark, row.Glow.SizeInM), row.Glow.Colour),
            projectile.AddComponent(BuildTrail(row.Trail)));
        AddController(projectile, type, row, parts);
        // Must follow AddController: the required controller is looked up on the projectile here,
        // and the lookup relies on its being there.
        projectile.AddComponent(new Tracer(projectile.GetRequiredComponent<ProjectileControllerBase>(), parts.Trail, row.Trail));
        return projectile;
    }

    private readonly record struct Parts(SpriteRenderer Body, SpriteRenderer Glow, TrailRenderer Trail);

    private static void AddController(SceneObject projectile, ProjectileType type, ProjectileRow row, Parts parts)
    {
        ProjectileSettings settings = row.Settings;
        // A new controller type needs a case here, or building its projectiles throws. Plain
        // projectiles get no trail controller, bombs get one without flame or smoke, and the rest
        // have an engine.
        switch (StaticPrefabKeys.Projectiles.GetProjectileControllerType(type))
        {
            case ProjectileControllerType.ProjectileController:
                projectile.AddComponent(new ProjectileController { Settings = settings });
                break;

            case ProjectileControllerType.BombController:
                projectile.AddComponent(new BombTrailController { Glow = parts.Glow, Bullet = parts.Body, Trail = parts.Trail });
                projectile.AddComponent(new BombController { Settings = settings });
                break;

            case ProjectileControllerType.RocketController:
                AddEngine(projectile, row, parts);
                projectile.AddComponent(new RocketController { Settings = settings, Missile = parts.Body });
                break;

            case ProjectileControllerType.MissileController:
                AddEngine(projectile, row, parts);
                projectile.AddComponent(new MissileController { Settings = settings, Missile = parts.Body });
                break;

            case ProjectileControllerType.SmartMissileController:
                AddEngine(projectile, row, parts);
                projectile.AddComponent(new SmartMissileController { Settings = settings, Missile = parts.Body });
                break;

            case ProjectileControllerType.NukeController:
                AddNukeEngine(projectile, row, parts);
                projectile.AddComponent(new NukeController { Settings = settings, NukeSprite = parts.Body });
                break;

            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, null);
        }
    }

    private static Sprite? FindPicture(ProjectileRow row) =>
        row.Picture is { } picture ? Pictures.Find(picture) : null;

    private static SpriteRenderer AddLight(SceneObject projectile, Vector2 place, Sprite picture, Colour colour) =>
        projectile.AddChild("Light", place).AddLight(picture, colour, SortingLayers.PROJECTILES, LightOrder);

    /// <summary>
    /// The colours are left out because the side isn't known while the template is built. The
    /// tracer sets them whenever the projectile is enabled.
    /// </summary>
    private static TrailRenderer BuildTrail(TrailLook look) => new()
    {
        Lifetime = look.TimeInS,
        StartWidth = look.WidthInM,
        Emphasis = new RibbonEmphasis(LeastTrailWidthInPixels, SideLooks.Rim),
        SortingLayer = SortingLayers.PROJECTILES,
    };

    /// <summary>Adds flame and smoke at the tail, and what can be shot down.</summary>
    private static void AddEngine(SceneObject projectile, ProjectileRow row, Parts parts)
    {
        // The row must name a picture, as its size gives both the box that can be hit and the
        // place of the tail; with none, this line throws. The box has a child object to itself,
        // apart from the circle with which the projectile hits.
        Vector2 size = FindPicture(row)!.Size;
        SceneObject hull = projectile.AddChild("RocketTarget");
        hull.AddComponent(new BoxShape(size));
        hull.AddComponent(new RocketTarget(row.MaxHealth));

        projectile.AddComponent(new MissileTrailController
        {
            Glow = parts.Glow,
            MissileFlare = AddFlame(projectile, size, row.FlameLengthInM),
            Trail = parts.Trail,
            OptionalParticleEffect = row.Smoke > 0
                ? AddExhaust(projectile, Tail(size), EffectLooks.ExhaustSmoke, row.Smoke)
                : null,
        });
    }

    /// <summary>
    /// Unlike AddEngine, this adds no target to shoot down, so the row's MaxHealth has no effect
    /// here. All three exhausts are made whatever the row says; its Smoke scales only the last of
    /// them.
    /// </summary>
    private static void AddNukeEngine(SceneObject projectile, ProjectileRow row, Parts parts)
    {
        // The picture is as necessary here as for other engines. Everything visible has to be
        // added before the loop at the end, which moves only those renderers that it finds behind
        // the hulls.
        Vector2 size = FindPicture(row)!.Size;
        projectile.AddComponent(new NukeTrailController
        {
            Effects =
            [
                AddExhaust(projectile, Tail(size), EffectLooks.ExhaustFire, 1),
                AddExhaust(projectile, Tail(size), EffectLooks.ExhaustSparks, 1),
                AddExhaust(projectile, Tail(size), EffectLooks.ExhaustSmoke, row.Smoke),
            ],
            ConstantGlow = parts.Glow,
            FireJet = AddFlame(projectile, size, row.FlameLengthInM),
        });

        // It fires up in its silo, where the hull must hide the flame.
        foreach (Renderer renderer in projectile.GetComponentsInChildren<Renderer>())
            renderer.SortingLayer = SortingLayers.HULLS - 1;
    }

    /// <summary>
    /// Pictures are centred and point along x, so the tail lies half a length behind the middle: at
    /// (-1, 0) for a picture 2 m long.
    /// </summary>
    private static Vector2 Tail(Vector2 size) => new(-size.X / 2, 0);

    /// <summary>
    /// The glow's middle lies 0.35 of its length behind the tail. A flame of 1 m thus reaches from
    /// 0.85 m behind the tail to 0.15 m into the body, which leaves no gap between them.
    /// </summary>
    private static SpriteRenderer AddFlame(SceneObject projectile, Vector2 size, float length) => AddLight(
        projectile, Tail(size) - new Vector2(length * 0.35f, 0), new SoftSprite(SoftShape.Glow, new Vector2(length, length * 0.3f)), FlameColour);

    /// <summary>
    /// Works on a copy of the look, so the size of one projectile's exhaust doesn't change the
    /// shared look for others.
    /// </summary>
    private static BroadcastingParticleSystem AddExhaust(SceneObject projectile, Vector2 place, ParticleSettings look, float size) =>
        projectile.AddChild("Exhaust", place).AddParticles(look with { SizeMultiplier = size }, SortingLayers.PROJECTILES);
}
