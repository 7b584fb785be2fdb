using System.Numerics;
using Ironwake.UI.Cameras.Helpers.Calculators;
using Ironwake.UI.Cameras.Targets;
using Ironwake.Utils.Clamping;
using Ironwake.Utils.DataStructures;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <inheritdoc cref="IDirectionalZoom"/>
public sealed class DirectionalZoom(ICamera camera, CameraCalculator calculator, CameraCalculatorSettings settings)
    : IDirectionalZoom
{
    public CameraTarget ZoomOut(float orthographicSizeDelta) =>
        CreateTarget(camera.Position.X, ClampSize(camera.OrthographicSize + orthographicSizeDelta));

    public CameraTarget ZoomIn(float orthographicSizeDelta, Vector3 screenPoint)
    {
        float size = ClampSize(camera.OrthographicSize - orthographicSizeDelta);
        Vector3 zoomTarget = camera.ScreenToWorldPoint(screenPoint);
        Vector3 viewportPoint = camera.WorldToViewportPoint(zoomTarget);
        Vector3 anchored = calculator.FindZoomingCameraPosition(
            new Vector2(zoomTarget.X, zoomTarget.Y), new Vector2(viewportPoint.X, viewportPoint.Y), size, camera.Aspect,
            camera.Position.Z);
        return CreateTarget(anchored.X, size);
    }

    private float ClampSize(float size) =>
        size.ClampLowFirst(settings.ValidOrthographicSizes.Min, settings.ValidOrthographicSizes.Max);

    private CameraTarget CreateTarget(float x, float size)
    {
        IRange<float> validXPositions = calculator.FindValidCameraXPositions(size);
        Vector3 position = new(
            x.ClampLowFirst(validXPositions.Min, validXPositions.Max), calculator.FindCameraYPosition(size),
            camera.Position.Z);
        return new CameraTarget(position, size);
    }
}
