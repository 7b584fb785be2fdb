using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// One of the battle's skies with its sea and ships in it, as a part of a screen: behind all of it, or on a card.
/// Its world is in no scene, and is built when it is first drawn; only explosions are in one, so that they move.
/// </summary>
internal sealed class Place(Sky sky, PlaceView view) : RendererView, IScenery
{
    private const float ViewHeightInM = 27;
    private const float FarScale = 0.8f;

    /// <summary>The clouds drift so far, and then slowly back.</summary>
    private const float DriftInM = 200;

    /// <summary>As far as the artillery's picture raises its barrel.</summary>
    private const float GunElevationInDegrees = 28;

    private readonly SceneObject _world = new("Place");
    private readonly List<PlacedHull> _hulls = [];
    private Sky _sky = sky;
    private string? _skyline = view.Skyline;
    private SceneObject? _backdrop;
    private SceneObject? _clouds;
    private SceneObject? _effects;

    private float UnitsPerMetre => view.Height / ViewHeightInM;

    public void ShowSky(string skyName, string? skyline = null)
    {
        Sky wanted = Skies.All.FirstOrDefault(known => known.Name == skyName) ?? _sky;
        if (wanted == _sky && skyline == _skyline)
            return;

        (_sky, _skyline) = (wanted, skyline);
        _backdrop?.DestroyNow();
        _backdrop = null;
    }

    /// <summary>A cruiser with its lights and its mirror image. A controller can show another one in its place.</summary>
    /// <param name="x">From the middle.</param>
    /// <param name="length">The most that it takes.</param>
    /// <param name="isArmed">Whether guns stand on its decks.</param>
    public IHullPicture AddHull(HullKey? hull, float x, float length, bool facesLeft = false, bool isArmed = false, Prop? on = null)
    {
        PlacedHull placed = new(on?.Load ?? _world, UnitsPerMetre, length, facesLeft, isArmed);
        placed.MoveTo(new Vector2(x, 0));
        placed.Show(hull);
        _hulls.Add(placed);
        return placed;
    }

    /// <summary>A black picture, such as "Units/Frigate": on the water with its mirror image, or in the air.</summary>
    /// <param name="x">From the middle.</param>
    /// <param name="altitude">Above the horizon.</param>
    public SceneObject AddSilhouette(string picture, float x, float length, float altitude = 0, bool facesLeft = false, Prop? on = null)
    {
        const float DraughtInM = 0.3f;

        Sprite sprite = Pictures.Find(picture);
        float scale = length / UnitsPerMetre / sprite.Size.X;
        float foot = Backdrop.SeaLevel + (altitude > 0 ? altitude / UnitsPerMetre : -DraughtInM * scale);
        SceneObject thing = (on?.Load ?? _world).AddChild(picture, new Vector2(x / UnitsPerMetre, foot - sprite.Area.Y * scale));
        thing.Transform.LocalScale = new Vector3(scale, scale, 1);
        thing.Transform.LocalRotation = new Rotation(0, facesLeft);
        SpriteRenderer renderer = thing.AddSilhouette(sprite, sortingLayer: 0);
        if (altitude == 0)
            WaterMirror.AddTo(renderer);

        return thing;
    }

    /// <summary>Something to put hulls and silhouettes on that are to move.</summary>
    public Prop AddProp() => new(_world, UnitsPerMetre);

    /// <summary>One of the battle's effects, without its sound. It plays whenever the result is called.</summary>
    /// <param name="x">From the middle.</param>
    /// <param name="altitude">Above the horizon.</param>
    public Action AddEffect(EffectRow effect, float x, float altitude, float scale)
    {
        Vector2 place = new(x / UnitsPerMetre, Backdrop.SeaLevel + altitude / UnitsPerMetre);
        return AddEffect(effect, () => place, scale);
    }

    /// <summary>The same at the muzzle of the first cruiser, which must be armed and face right.</summary>
    public Action AddGunfire(EffectRow effect) => AddEffect(effect, () => _hulls[0].Muzzle, angleInDegrees: GunElevationInDegrees);

    /// <summary>Where an element that is pinned to the middle of the place lies so high above the horizon.</summary>
    public Vector2 Above(float x, float altitude) => new(x, (0.5f - view.Horizon) * view.Height + altitude);

    protected override void Draw(DrawList list, Colour tint)
    {
        Rect area = RectTransform.Area;
        if (area is not { Width: > 0, Height: > 0 })
            return;

        Arrange();
        Matrix3x2 toScreen = list.ToScreen;
        Rect screenView = list.View;
        if (view.CornerRadius > 0)
        {
            list.Mask = MaskUse.Mark;
            RoundedRectangle.Draw(list, area, view.CornerRadius, Transform.LocalToWorld, Colour.White);
            list.Mask = MaskUse.Inside;
        }

        Vector2 middleInM = new(0, Backdrop.SeaLevel + (view.Horizon - 0.5f) * ViewHeightInM);
        Matrix3x2 toArea = Matrix3x2.CreateTranslation(-middleInM) * Matrix3x2.CreateScale(UnitsPerMetre) * Matrix3x2.CreateTranslation(area.Centre);
        list.PushClip(Canvas.ToPixels(RectTransform.WorldBounds, toScreen));
        list.BeginPass(toArea * Transform.LocalToWorld * toScreen, Rect.FromCentre(middleInM, area.Size / UnitsPerMetre));
        Draw(list, tint.A, _world, _effects);
        list.BeginPass(toScreen, screenView);
        list.PopClip();
        list.Mask = MaskUse.None;
    }

    private Action AddEffect(EffectRow effect, Func<Vector2> findPlace, float scale = 1, float angleInDegrees = 0)
    {
        SceneObject carrier = new("Effect");
        carrier.Transform.LocalScale = new Vector3(scale);
        carrier.Transform.LocalRotation = new Rotation(angleInDegrees, false);
        carrier.AddEffect(effect with { Sound = null });
        IPoolable<Vector3> explosion = carrier.AddComponent(new ExplosionController()).Initialise();
        _effects ??= SceneObject.Scene!.Create("Effects");
        _effects.AddChild(carrier);
        return () => explosion.Activate(new Vector3(findPlace(), 0));
    }

    private void Arrange()
    {
        _backdrop ??= BuildBackdrop();
        foreach (PlacedHull hull in _hulls)
            hull.BuildIfChanged();

        float blown = GameHost.Current.Clock.Time * (_sky.WindMovesLeft ? -_sky.WindSpeedInMPerS : _sky.WindSpeedInMPerS);
        _clouds!.Transform.LocalPosition = new Vector3(DriftInM * MathF.Sin(blown / DriftInM), Backdrop.SeaLevel, 0);
    }

    private SceneObject BuildBackdrop()
    {
        Sky composed = view.Light is var (x, y, diameter)
            ? _sky with { LightPlace = new Vector2(x / view.Height, 1 - y / (view.Horizon * view.Height)), LightSize = diameter / view.Height }
            : _sky;
        SceneObject backdrop = Backdrop.Build(composed with { ComposedHeightInM = ViewHeightInM });
        BattleParallaxRig rig = backdrop.GetRequiredComponent<BattleParallaxRig>();
        foreach (ParallaxLayer? layer in (ReadOnlySpan<ParallaxLayer?>)[rig.Clouds, rig.City, rig.Mist])
            layer!.Root.Transform.LocalScale = new Vector3(FarScale, FarScale, 1);
        _clouds = rig.Clouds!.Root;

        if (_skyline is not null)
            backdrop.GetRequiredComponent<CloudInitialiser>().Background!.Show(Pictures.Find($"Skies/Backgrounds/{_skyline}"));
        _world.AddChild(backdrop);
        return backdrop;
    }
}
