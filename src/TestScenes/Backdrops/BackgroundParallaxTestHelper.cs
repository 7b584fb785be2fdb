using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Backdrops;

/// <summary>Zooms and pans the camera before a backdrop, and logs where its layers are.</summary>
internal sealed class BackgroundParallaxTestHelper : SceneComponent
{
    private const float MiddleZoom = 0.5f;
    private const float LineInM = 0.08f;

    private static readonly Range<float> OrthographicSizes = new(5, 38);
    private static readonly Colour SeaLevelGizmoColour = new(0, 1, 1);
    private static readonly Sprite Ring = new SoftSprite(SoftShape.Ring, 2);

    /// <summary>From 0, the closest view, to 1, the widest.</summary>
    private float _zoomLerp = MiddleZoom;

    private bool _isPanned;
    private Vector2 _panOffset;
    private Camera _camera = null!;
    private Vector2 _initialCameraPosition;
    private Transform? _lowerEdge;
    private Transform _quarter = null!;
    private Transform _link = null!;

    public required CloudInitialiser Backdrop { get; init; }

    private Transform Background => Backdrop.ParallaxRig!.City!.Root.Transform;

    private Transform Clouds => Backdrop.ParallaxRig!.Clouds!.Root.Transform;

    private string CameraState => $"\n- Camera position: {_camera.Transform.Position}\n- Orthographic size: {_camera.OrthographicSize}";

    public void TestZoomIn() => _zoomLerp = 0;

    public void TestZoomOut() => _zoomLerp = 1;

    public void TestPanRight() => (_isPanned, _panOffset) = (true, new Vector2(20, 0));

    public void TestPanUp() => (_isPanned, _panOffset) = (true, new Vector2(0, 10));

    public void ResetCamera()
    {
        _camera.Transform.Position2D = _initialCameraPosition;
        _zoomLerp = MiddleZoom;
        _panOffset = Vector2.Zero;
    }

    public void LogCurrentState()
    {
        Log.Information($"[BackgroundParallaxTest] Current state:{CameraState}\n- Zoom lerp: {_zoomLerp}");
        Log.Information($"- Background position: {Background.Position}, scale: {Background.LocalScale}");
        Log.Information($"- Clouds position: {Clouds.Position}, scale: {Clouds.LocalScale}");
    }

    protected override void OnFirstFrame()
    {
        _camera = GameHost.Current.Drawing.MainCamera!;
        _initialCameraPosition = _camera.Transform.Position2D;
        Backdrop.InitialiseAsync(StaticData.LevelBackgrounds[2], new CameraIW(_camera), OrthographicSizes).Forget("Backdrop");
        AddSeaLevelGuide();
        AddSkylineGuides();

        Log.Information($"[BackgroundParallaxTest] Initial setup:{CameraState}\n- Sea level reference: {Constants.WATER_LINE}");
        Log.Information($"- Background position: {Background.Position}");
        Log.Information($"- Clouds position: {Clouds.Position}");
    }

    protected override void OnFrame()
    {
        _camera.OrthographicSize = float.Lerp(OrthographicSizes.Min, OrthographicSizes.Max, _zoomLerp);
        if (_isPanned)
            _camera.Transform.Position2D = _initialCameraPosition + _panOffset;
    }

    protected override void OnShow()
    {
        if (_lowerEdge is null || Backdrop.Background!.Background is not { Sprite: not null, Bounds: var skyline })
            return;

        Vector2 quarter = new(skyline.Centre.X, skyline.Y + skyline.Height / 4);
        _lowerEdge.Position2D = quarter with { Y = skyline.Y };
        _quarter.Position2D = quarter;
        _link.Position2D = quarter with { Y = (quarter.Y + Constants.WATER_LINE) / 2 };
        _link.LocalScale = new Vector3(1, MathF.Abs(quarter.Y - Constants.WATER_LINE), 1);
    }

    private static SoftSprite CreateLine(float width, float height) => new(SoftShape.Solid, new Vector2(width, height));

    /// <summary>A line with a ring every ten metres.</summary>
    private void AddSeaLevelGuide()
    {
        const int HalfWidthInM = 100;

        AddGuide(CreateLine(2 * HalfWidthInM, LineInM), SeaLevelGizmoColour);
        for (int x = -HalfWidthInM; x <= HalfWidthInM; x += 10)
            AddGuide(Ring, SeaLevelGizmoColour, x);
    }

    /// <summary>A line along the skyline's lower edge, and a ring at a quarter of its height, tied to the sea level.</summary>
    private void AddSkylineGuides()
    {
        _lowerEdge = AddGuide(CreateLine(10, LineInM), new Colour(1, 0, 0));
        _quarter = AddGuide(Ring, new Colour(0, 1, 0));
        _link = AddGuide(CreateLine(LineInM, 1), Colour.White);
    }

    private Transform AddGuide(Sprite shape, Colour colour, float x = 0) => SceneObject
        .AddChild("Guide", new Vector2(x, Constants.WATER_LINE))
        .AddComponent(new SpriteRenderer(shape) { Tint = colour, SortingLayer = SortingLayers.MARKERS })
        .Transform;
}
