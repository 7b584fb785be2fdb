using System.Numerics;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Layouts;

/// <summary>Every kind of effect once, over the sea at dusk, to look at and tune.</summary>
public static class EffectShowcase
{
    public const string Name = "EffectShowcase";

    private const int SkyLayer = -10;

    public static void Build(Scene scene)
    {
        AddSky(scene);
        AddCamera(scene);
        AddShip(scene, -11, isMirrored: false);
        AddShip(scene, 11, isMirrored: true);
        AddExplosion(scene, new Vector2(8.6f, 2.2f));
        AddEffect(scene, "Fire", new Vector2(10.8f, 2.6f), EffectLooks.SmokeColumn with { PlaysWhenEnabled = true });
        AddMuzzle(scene, new Vector2(-2.8f, 2.55f));
        AddShell(scene);
        AddLightning(scene, new Vector2(-11.4f, 6.4f), new Vector2(-1, 10));
        AddBadge(scene, new Vector2(9, 11));
    }

    private static void AddSky(Scene scene)
    {
        // A line as wide as the view whose colours run from the top down.
        LineRenderer sky = scene.Create("Sky").AddComponent(new LineRenderer
        {
            SortingLayer = SkyLayer,
            StartWidth = 400,
            EndWidth = 400,
            Colours = new Gradient(
                new GradientKey(0, Colour.FromHex("#20264b")),
                new GradientKey(0.4f, Colour.FromHex("#6a3a5e")),
                new GradientKey(0.6f, Colour.FromHex("#d2694f")),
                new GradientKey(0.8f, Colour.FromHex("#f7b267")),
                new GradientKey(1, Colour.FromHex("#ffe3a3"))),
        });
        sky.SetPoints(new(0, 15), new(0, 12), new(0, 9), new(0, 6), new(0, 3), Vector2.Zero);

        AddSprite(scene, "Sun", new Vector2(1, 2.5f), new SoftSprite(SoftShape.Glow, 26), Colour.FromHex("#ff9a5650"), SkyLayer, BlendMode.Additive);
        AddSprite(scene, "Sun disc", new Vector2(1, 2.5f), new SoftSprite(SoftShape.Glow, 9), Colour.FromHex("#fff6d8"), SkyLayer);

        LineRenderer sea = scene.Create("Sea").AddComponent(new LineRenderer
        {
            SortingLayer = SkyLayer + 1,
            StartWidth = 400,
            EndWidth = 400,
            Colours = new Gradient(Colour.FromHex("#8a4a52"), Colour.FromHex("#12142c")),
        });
        sea.SetPoints(Vector2.Zero, new(0, -12));
    }

    private static void AddCamera(Scene scene)
    {
        SceneObject camera = scene.Create("Camera");
        camera.Tag = Camera.MainTag;
        camera.Transform.Position2D = new Vector2(0, 5);
        camera.AddComponent(new Camera { OrthographicSize = 9 });
    }

    private static void AddShip(Scene scene, float x, bool isMirrored)
    {
        SceneObject ship = scene.Create("Ship");
        ship.Transform.Position2D = new Vector2(x, 0);
        ship.Transform.LocalRotation = new Rotation(0, isMirrored);
        ship.AddComponent(new SpriteRenderer(Picture("Ship")) { Tint = Colour.Black });
        ship.AddChild("Lights").AddComponent(new SpriteRenderer(Picture("ShipLights")) { SortingOrder = 1 });
    }

    private static SvgSprite Picture(string name) => SvgSprite.FromFile(
        Path.Combine(AppContext.BaseDirectory, "Content", "Sprites", "Showcase", name + ".svg"), pivot: new Vector2(0.5f, 0));

    private static void AddExplosion(Scene scene, Vector2 place)
    {
        ParticleSystem blast = AddEffect(scene, "Explosion", place, EffectLooks.Flash);
        foreach (ParticleSettings part in (ParticleSettings[])[EffectLooks.BlastSmoke, EffectLooks.Fire, EffectLooks.Shockwave, EffectLooks.Sparks])
            blast.SceneObject.AddChild("Part").AddComponent(new ParticleSystem(part) { IsFollower = true, SortingLayer = 1 });
        Repeat(blast.SceneObject, 2.5f, blast.Play);
    }

    private static void AddMuzzle(Scene scene, Vector2 place)
    {
        SceneObject muzzle = scene.Create("Muzzle");
        muzzle.Transform.Position2D = place;
        muzzle.Transform.LocalRotation = new Rotation(9);
        ParticleSystem flash = muzzle.AddComponent(new ParticleSystem(EffectLooks.MuzzleFlash) { SortingLayer = 2 });
        muzzle.AddChild("Star").AddComponent(new ParticleSystem(EffectLooks.MuzzleStar) { IsFollower = true, SortingLayer = 2 });
        muzzle.AddChild("Glow").AddComponent(
            new ParticleSystem(EffectLooks.Flash with { SizeInM = 4, LifetimeInS = 0.18f }) { IsFollower = true, SortingLayer = 1 });
        muzzle.AddChild("Smoke").AddComponent(new ParticleSystem(EffectLooks.MuzzleSmoke) { IsFollower = true, SortingLayer = 1 });
        Repeat(muzzle, 0.6f, flash.Play);
    }

    private static void AddShell(Scene scene)
    {
        SceneObject shell = scene.Create("Shell");
        shell.AddComponent(new SpriteRenderer(new SoftSprite(SoftShape.Spark, 0.7f)) { Tint = Colour.FromHex("#ffe9b0"), Blend = BlendMode.Additive });
        TrailRenderer trail = shell.AddComponent(new TrailRenderer
        {
            Lifetime = 0.8f,
            StartWidth = 0.12f,
            Colours = new Gradient(Colour.FromHex("#ffe9b0"), Colour.FromHex("#ffb64000")),
            Blend = BlendMode.Additive,
        });
        shell.AddComponent(new Animator(new AnimationClip("Flight", 2, Fly) { IsLooping = true }.AddMark(0, trail.Clear)));

        void Fly(float time)
        {
            float x = float.Lerp(-2.8f, 8.6f, time);
            shell.Transform.Position2D = new Vector2(x, 2.6f + 4 * (1 - MathF.Pow((x - 2.9f) / 5.7f, 2)));
        }
    }

    private static void AddLightning(Scene scene, Vector2 from, Vector2 to)
    {
        LightningBolt bolt = scene.Create("Lightning").AddComponent(new LightningBolt { Start = from, End = to, SortingLayer = 2 });
        Repeat(bolt.SceneObject, 0.8f, bolt.Trigger);
    }

    /// <summary>A ship on a red disc that cuts it off.</summary>
    private static void AddBadge(Scene scene, Vector2 place)
    {
        const string Circle = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300"><circle cx="150" cy="150" r="148" fill="#fff"/></svg>""";
        SvgSprite disc = new("Disc", Circle);
        SceneObject badge = scene.Create("Badge");
        badge.Transform.Position2D = place;
        badge.AddComponent(new SpriteRenderer(disc) { SortingLayer = 3, Tint = Colour.FromHex("#c23b21") });
        badge.AddComponent(new SpriteMask(disc) { SortingLayer = 3, SortingOrder = 1 });
        SceneObject ship = badge.AddChild("Ship", new Vector2(0.2f, -0.9f));
        ship.Transform.LocalScale = new Vector3(0.3f, 0.3f, 1);
        ship.AddComponent(new SpriteRenderer(Picture("Ship"))
        {
            SortingLayer = 3, SortingOrder = 2, Tint = Colour.Black, MaskInteraction = MaskInteraction.VisibleInsideMask,
        });
    }

    private static ParticleSystem AddEffect(Scene scene, string name, Vector2 place, ParticleSettings settings)
    {
        SceneObject effect = scene.Create(name);
        effect.Transform.Position2D = place;
        return effect.AddComponent(new ParticleSystem(settings) { SortingLayer = 1 });
    }

    private static void AddSprite(
        Scene scene, string name, Vector2 place, Sprite sprite, Colour tint, int layer = 0, BlendMode blend = BlendMode.Normal)
    {
        SceneObject sceneObject = scene.Create(name);
        sceneObject.Transform.Position2D = place;
        sceneObject.AddComponent(new SpriteRenderer(sprite) { Tint = tint, SortingLayer = layer, Blend = blend });
    }

    /// <summary>Calls <paramref name="action"/> at once and then in even intervals.</summary>
    private static void Repeat(SceneObject carrier, float seconds, Action action) =>
        carrier.AddComponent(new Animator(new AnimationClip("Repeat", seconds, _ => { }) { IsLooping = true }.AddMark(0, action)));
}
