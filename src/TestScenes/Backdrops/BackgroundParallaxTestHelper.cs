using Ironwake.Engine.Drawing;
using Ironwake.UI.BattleScene.Clouds;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Backdrops;

/// <summary>Zooms and pans the camera before a backdrop, and logs where its layers are.</summary>
internal sealed class BackgroundParallaxTestHelper : SceneComponent
{
    private const float MiddleZoom = 0.5f;

    private Camera _camera = null!;
    private Vector2 _initialCameraPosition;

    public required CloudInitialiser Backdrop { get; init; }

    public IRange<float> OrthographicSizes { get; init; } = new Range<float>(5, 38);

    /// <summary>Whether a line marks the sea level.</summary>
    public bool ShowDebugGizmos { get; init; } = true;

    public Colour SeaLevelGizmoColour { get; init; } = new(0, 1, 1);

    /// <summary>From 0, the closest view, to 1, the widest.</summary>
    public float ZoomLerp { get; set; } = MiddleZoom;

    public bool EnableManualPan { get; set; }

    public Vector2 ManualPanOffset { get; set; }

    private Transform Background => Backdrop.ParallaxRig!.City!.Root.Transform;

    private Transform Clouds => Backdrop.ParallaxRig!.Clouds!.Root.Transform;

    private string CameraState => $"\n- Camera position: {_camera.Transform.Position}\n- Orthographic size: {_camera.OrthographicSize}";

    public void TestZoomIn() => ZoomLerp = 0;

    public void TestZoomOut() => ZoomLerp = 1;

    public void TestPanRight() => (EnableManualPan, ManualPanOffset) = (true, new Vector2(20, 0));

    public void TestPanUp() => (EnableManualPan, ManualPanOffset) = (true, new Vector2(0, 10));

    public void ResetCamera()
    {
        _camera.Transform.Position2D = _initialCameraPosition;
        ZoomLerp = MiddleZoom;
        ManualPanOffset = Vector2.Zero;
    }

    public void LogCurrentState()
    {
        Log.Information($"[BackgroundParallaxTest] Current state:{CameraState}\n- Zoom lerp: {ZoomLerp}");
        Log.Information($"- Background position: {Background.Position}, scale: {Background.LocalScale}");
        Log.Information($"- Clouds position: {Clouds.Position}, scale: {Clouds.LocalScale}");
    }

    protected override void OnFirstFrame()
    {
        _camera = GameHost.Current.Drawing.MainCamera!;
        _initialCameraPosition = _camera.Transform.Position2D;
        Backdrop.InitialiseAsync(StaticData.LevelBackgrounds[2], new CameraIW(_camera), OrthographicSizes).Forget("Backdrop");
        if (ShowDebugGizmos)
            AddSeaLevelGuide();

        Log.Information($"[BackgroundParallaxTest] Initial setup:{CameraState}\n- Sea level reference: {Constants.WATER_LINE}");
        Log.Information($"- Background position: {Background.Position}");
        Log.Information($"- Clouds position: {Clouds.Position}");
    }

    protected override void OnFrame()
    {
        _camera.OrthographicSize = float.Lerp(OrthographicSizes.Min, OrthographicSizes.Max, Math.Clamp(ZoomLerp, 0, 1));
        if (EnableManualPan)
            _camera.Transform.Position2D = _initialCameraPosition + ManualPanOffset;
    }

    /// <summary>A line with a ring every ten metres.</summary>
    private void AddSeaLevelGuide()
    {
        const int HalfWidthInM = 100;

        AddGuide(new SoftSprite(SoftShape.Solid, new Vector2(2 * HalfWidthInM, 0.08f)), 0);
        for (int x = -HalfWidthInM; x <= HalfWidthInM; x += 10)
            AddGuide(new SoftSprite(SoftShape.Ring, 2), x);
    }

    private void AddGuide(Sprite shape, float x) => SceneObject.AddChild("Guide", new Vector2(x, Constants.WATER_LINE))
        .AddComponent(new SpriteRenderer(shape) { Tint = SeaLevelGizmoColour, SortingLayer = SortingLayers.MARKERS });
}
