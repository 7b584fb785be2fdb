using Ironwake.UI.Cameras.Helpers;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Targets;

/// <summary>The wheel zooms, inwards to where the pointer is.</summary>
public sealed class ScrollWheelCameraTargetProvider : UserInputCameraTargetProvider
{
    private readonly IInput _input;
    private readonly ZoomCalculator _zoomCalculator;
    private readonly DirectionalZoom _directionalZoom;

    public ScrollWheelCameraTargetProvider(
        IInput input, IUpdater updater, ZoomCalculator zoomCalculator, DirectionalZoom directionalZoom)
    {
        _input = input;
        _zoomCalculator = zoomCalculator;
        _directionalZoom = directionalZoom;
        updater.Updated += OnUpdated;
    }

    public override int Priority => CameraTargetPriorities.ScrollWheel;

    private void OnUpdated(object? sender, EventArgs e)
    {
        float wheelDelta = _input.MouseScrollDelta.Y;
        if (wheelDelta == 0)
        {
            UserInputEnd();
            return;
        }

        float sizeDelta = _zoomCalculator.FindSizeDelta(wheelDelta);
        Target = wheelDelta < 0
            ? _directionalZoom.ZoomOut(sizeDelta)
            : _directionalZoom.ZoomIn(sizeDelta, _input.MousePosition);
    }
}
