using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Battle;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Cruisers.Slots;
using Ironwake.Effects;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Pictures;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Text;
using Ironwake.Utils.Fetchers;
using SkiaSharp;

namespace Ironwake.Scenes.Test.Describing;

/// <summary>Where a description puts things. Places are in metres from its origin; the camera is fitted to all of them.</summary>
internal sealed class Stage(SceneObject root, Camera camera)
{
    private const float MarginInM = 3;
    private const float PartBoxInM = 0.4f;
    private const float LeastViewHeightInM = 9;

    /// <summary>Share of the view's height that the water takes, at the least.</summary>
    private const float WaterShare = 0.16f;

    private Rect? _shown;
    private bool _isViewChosen;

    public SceneObject Root { get; } = root;

    public Scene Scene => Root.Scene!;

    /// <summary>Whether the scene's name and buttons are seen at first. A key shows and hides them.</summary>
    public bool ShowsPanel { get; set; } = true;

    public static Sprite CreateBoxSprite(Vector2 size) => new DrawnSprite($"Box {size}", size, canvas => canvas.Clear(SKColors.White));

    /// <summary>A copy of a building, with its middle at the place. It sleeps until it is initialised.</summary>
    public IBuilding Place(BuildingKey key, float x, float y = 0) => Place<IBuilding>(key, x, y);

    /// <summary>A copy of a unit. It sleeps until it is initialised.</summary>
    /// <param name="y">If left out, the height at which ships sail.</param>
    public IUnit Place(UnitKey key, float x, float? y = null) => Place<IUnit>(key, x, y);

    /// <summary>A copy of a hull that lies in the water.</summary>
    public Cruiser Place(HullKey key, float x) => Place<Cruiser>(key, x);

    /// <summary>A hull that is only looked at. It has no slots, and faces the origin.</summary>
    public Cruiser PlaceScenery(HullKey key, float x)
    {
        Cruiser hull = Place(key, x);
        hull.Rotation = new Rotation(0, IsMirrored: x > 0);
        foreach (Slot slot in hull.SceneObject.GetComponentsInChildren<Slot>())
            slot.SceneObject.IsActive = false;
        return hull;
    }

    /// <summary>How a hull goes down, without the hull. It waits to be set off.</summary>
    public ExplosionController PlaceDeath(HullKey key, float x)
    {
        Cruiser hull = PrefabFactory.GetCruiserPrefab(key);
        return Place<ExplosionController>(hull.DeathPrefab!.SceneObject.Template!.Build(), x, hull.YAdjustmentInM);
    }

    /// <summary>A copy of any template; returns its first component of a kind.</summary>
    /// <param name="y">If left out, ships and hulls lie in the water and everything else is at 0.</param>
    public T Place<T>(IPrefabKey key, float x, float? y = null) where T : class => Place<T>(Build(key), x, y);

    /// <summary>A satellite has no key: only its launcher asks for it.</summary>
    public T PlaceSatellite<T>(string name, float x, float y) where T : SatelliteController =>
        Place<T>(GameHost.Current.Assets.Load<Template>(BuildableContent.Units.AddressWithoutKey(name)).Build(), x, y);

    /// <summary>One object out of a template, such as a gun's muzzle, on a small box that marks it.</summary>
    public T PlacePart<T>(IPrefabKey key, float x, float y) where T : SceneComponent
    {
        T part = Build(key).GetRequiredComponentInChildren<T>();
        part.Transform.LocalPosition = Vector3.Zero;
        AddBox(part.SceneObject.Name, x, y, PartBoxInM, PartBoxInM).AddChild(part.SceneObject);
        return part;
    }

    /// <summary>Places a tree of objects that a recipe has built.</summary>
    public T Place<T>(SceneObject tree, float x, float? y = null) where T : class
    {
        T found = tree.GetRequiredComponentInChildren<T>();
        Vector2 place = new(x, y ?? FindUsualHeight(tree));
        tree.Transform.LocalPosition = new Vector3(place, 0);
        if (tree.GetComponent<IBuildableWrapper<IBuildable>>() is not null)
            tree.IsActive = false;
        Root.AddChild(tree);

        Show(place.X, place.Y);
        foreach (SpriteRenderer renderer in tree.GetComponentsInChildren<SpriteRenderer>())
        {
            if (renderer.Blend == BlendMode.Normal && renderer.SortingLayer <= SortingLayers.UNITS)
                Show(renderer.Bounds);
        }

        return found;
    }

    /// <summary>A battle's sea, in which shots and wrecks splash and end. What strays 150 m from the middle is taken away.</summary>
    public void AddSea() => SeaLayout.AddTo(Scene);

    /// <summary>An empty object.</summary>
    public SceneObject Add(string name, float x = 0, float y = 0)
    {
        Show(x, y);
        return Root.AddChild(name, new Vector2(x, y));
    }

    /// <summary>A black box that can be seen and nothing more.</summary>
    public SceneObject AddBox(string name, float x, float y, float width = 1, float height = 1)
    {
        SceneObject box = Add(name, x, y);
        Sprite sprite = CreateBoxSprite(new Vector2(width, height));
        Show(box.AddSilhouette(sprite, SortingLayers.BUILDINGS).Bounds);
        return box;
    }

    /// <summary>White words in the world.</summary>
    public WorldText AddText(string name, float x, float y, float heightInM, string text = "")
    {
        WorldText words = Add(name, x, y).AddComponent(new WorldText { Text = text, SortingLayer = SortingLayers.MARKERS });
        words.Style = words.Style with { Size = heightInM, Font = Font.SemiBold };
        return words;
    }

    /// <summary>A box that can be detected, hit and destroyed.</summary>
    public TestTarget AddTarget(
        TargetType type, Faction faction, float x, float y, float width = 1, float height = 1, float health = 1000)
    {
        SceneObject box = AddBox("TestTarget", x, y, width, height);
        box.AddComponent(new BoxShape(new Vector2(width, height)));
        box.AddComponent(new Body { IsKinematic = true });
        TestTarget target = box.AddComponent(new TestTarget(type, health));
        target.Initialise(faction);
        return target;
    }

    /// <summary>One of several situations side by side, with a stage and a camera of its own.</summary>
    /// <param name="build">Places what it holds, measured from <paramref name="x"/>, and returns the scenario.</param>
    public T AddScenario<T>(float x, Func<Stage, T> build) where T : SceneComponent
    {
        SceneObject holder = Root.AddChild(typeof(T).Name, new Vector2(x, 0));
        Stage inner = new(holder, holder.AddChild("Camera").AddComponent(new Camera { IsEnabled = false }));
        T scenario = holder.AddComponent(build(inner));
        inner.FitCamera();
        if (inner._shown is { } area)
            Show(area);
        return scenario;
    }

    /// <summary>A second view, which is switched off.</summary>
    public Camera AddCloseUp(float x, float y, float viewHeightInM = LeastViewHeightInM) =>
        Root.AddChild("CloseUpCamera", new Vector2(x, y)).AddComponent(new Camera { IsEnabled = false, OrthographicSize = viewHeightInM / 2 });

    /// <summary>Points of the world for something to follow; the camera shows them all.</summary>
    public List<Vector2> Route(params (float X, float Y)[] points)
    {
        foreach ((float x, float y) in points)
            Show(x, y);
        return [.. points.Select(point => Root.Transform.TransformPoint(new Vector2(point.X, point.Y)))];
    }

    /// <summary>The camera must show this place too.</summary>
    public void Show(float x, float y) => Show(Rect.FromCentre(Root.Transform.TransformPoint(new Vector2(x, y)), Vector2.Zero));

    /// <summary>Chooses the view instead of having it fitted.</summary>
    public void Look(float x, float y, float viewHeightInM)
    {
        _isViewChosen = true;
        camera.Transform.Position2D = Root.Transform.TransformPoint(new Vector2(x, y));
        camera.OrthographicSize = viewHeightInM / 2;
    }

    /// <summary>Shows everything that was placed, and the sea below it.</summary>
    public void FitCamera()
    {
        if (_isViewChosen)
            return;

        Rect area = _shown ?? default;
        float top = area.Max.Y + MarginInM;
        float height = Math.Max(
            Math.Max(LeastViewHeightInM, (area.Width + 2 * MarginInM) / GameHost.Current.Screen.Aspect), (top - Backdrop.SeaLevel) / (1 - WaterShare));
        float bottom = Math.Min(Backdrop.SeaLevel - height * WaterShare, area.Min.Y - 1);
        height = Math.Max(height, top - bottom);
        camera.Transform.Position2D = new Vector2(area.Centre.X, bottom + height / 2);
        camera.OrthographicSize = height / 2;
    }

    private static SceneObject Build(IPrefabKey key) => GameHost.Current.Assets.Load<Template>(PrefabFetcher.GetAddress(key)).Build();

    private static float FindUsualHeight(SceneObject tree) => tree.GetComponentInChildren<ITarget>(includeInactive: true) switch
    {
        Cruiser cruiser => cruiser.YAdjustmentInM,
        IUnit { Category: UnitCategory.Naval } ship => Constants.WATER_LINE + ship.YSpawnOffset,
        _ => 0,
    };

    private void Show(Rect area) => _shown = _shown?.Union(area) ?? area;
}
