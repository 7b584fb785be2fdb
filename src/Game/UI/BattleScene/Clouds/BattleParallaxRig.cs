using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>
/// Gives a backdrop depth: the farther away a layer is, the more of the camera's way it goes along, and the less a zoom
/// changes it.
/// </summary>
public sealed class BattleParallaxRig : SceneComponent
{
    private readonly List<(SpriteRenderer Renderer, Colour Colour)> _cloudRenderers = [];
    private ICamera? _camera;
    private IRange<float> _orthographicSizes = new Range<float>(3, 38);
    private SpriteRenderer? _cityRenderer;
    private Colour _cityColour = Colour.White;

    public ParallaxLayer? City { get; init; }

    public ParallaxLayer? Clouds { get; init; }

    public ParallaxLayer? Mist { get; init; }

    /// <summary>Below 1 the layers change most in close views, above 1 in wide ones.</summary>
    public float ZoomResponseExponent { get; init; } = 2;

    /// <summary>How far the city pales in the widest view, from 0 to 1.</summary>
    public float BackgroundWhiteShift { get; init; }

    /// <summary>How far the clouds fade in the widest view, from 0 to 1.</summary>
    public float CloudsFadeOut { get; init; }

    public void Initialise(ICamera camera, IRange<float> validOrthographicSizes)
    {
        _camera = camera;
        _orthographicSizes = validOrthographicSizes;
        RecacheAuthoredColours();
        Arrange(camera);
    }

    /// <summary>Takes the present colours for those that paling and fading begin with.</summary>
    public void RecacheAuthoredColours()
    {
        _cityRenderer = City?.Root.GetComponentInChildren<SpriteRenderer>(includeInactive: true);
        _cityColour = _cityRenderer?.Tint ?? Colour.White;
        _cloudRenderers.Clear();
        foreach (SpriteRenderer renderer in Clouds?.Root.GetComponentsInChildren<SpriteRenderer>(includeInactive: true) ?? [])
            _cloudRenderers.Add((renderer, renderer.Tint));
    }

    protected override void OnShow()
    {
        if (_camera is not null)
            Arrange(_camera);
    }

    private void Arrange(ICamera camera)
    {
        float response = FindZoomResponse(camera.OrthographicSize);
        City?.Arrange(camera.Position.X, response);
        Clouds?.Arrange(camera.Position.X, response);
        Mist?.Arrange(camera.Position.X, response);

        if (BackgroundWhiteShift > 0 && _cityRenderer is not null)
            _cityRenderer.Tint = Colour.Lerp(_cityColour, Colour.White, Math.Clamp(BackgroundWhiteShift * response, 0, 1));
        if (CloudsFadeOut > 0)
            FadeClouds(1 - Math.Clamp(CloudsFadeOut * response, 0, 1));
    }

    /// <returns>0 in the closest view, 1 in the widest.</returns>
    private float FindZoomResponse(float orthographicSize)
    {
        (float closest, float widest) = (_orthographicSizes.Min, _orthographicSizes.Max);
        if (widest <= closest)
            return 0;
        float zoom = Math.Clamp((orthographicSize - closest) / (widest - closest), 0, 1);
        return ZoomResponseExponent > 0 ? MathF.Pow(zoom, ZoomResponseExponent) : zoom;
    }

    private void FadeClouds(float opacity)
    {
        foreach ((SpriteRenderer renderer, Colour colour) in _cloudRenderers)
            renderer.Tint = colour.WithAlpha(colour.A * opacity);
    }
}

/// <summary>
/// One depth of a backdrop. Its root stands on the horizon above the middle of the sea, in the pose that the closest
/// view shows.
/// </summary>
public sealed class ParallaxLayer(SceneObject root)
{
    private readonly Vector3 _position = root.Transform.LocalPosition;
    private readonly Vector3 _scale = root.Transform.LocalScale;

    public SceneObject Root => root;

    /// <summary>The share of the camera's sideways movement that the layer follows; 1 is infinitely far away.</summary>
    public required float PanFactor { get; init; }

    /// <summary>How much the layer has shrunk in the widest view. Negative: it grows, as what is far away seems to.</summary>
    public required float ZoomResponse { get; init; }

    /// <param name="response">0 in the closest view, 1 in the widest.</param>
    public void Arrange(float cameraX, float response)
    {
        float scale = 1 - ZoomResponse * response;
        root.Transform.LocalPosition = _position with { X = _position.X + cameraX * PanFactor };
        root.Transform.LocalScale = _scale * new Vector3(scale, scale, 1);
    }
}
