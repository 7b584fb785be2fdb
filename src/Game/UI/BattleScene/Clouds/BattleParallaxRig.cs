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
