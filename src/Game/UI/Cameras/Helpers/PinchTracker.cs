using System.Numerics;
using Ironwake.Utils.BattleScene.Update;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Reports pinches: all the time that exactly two fingers are on the screen.</summary>
public class PinchTracker
{
    private readonly IInput _input;
    private float _lastDistanceInPixels;
    private bool _isPinching;

    public PinchTracker(IInput input, IUpdater updater)
    {
        _input = input;
        updater.Updated += OnUpdated;
    }

    public event EventHandler? PinchStart;

    public event EventHandler<PinchEventArgs>? Pinch;

    public event EventHandler? PinchEnd;

    private bool IsPinching
    {
        set
        {
            if (_isPinching == value)
                return;
            _isPinching = value;
            (value ? PinchStart : PinchEnd)?.Invoke(this, EventArgs.Empty);
        }
    }

    private void OnUpdated(object? sender, EventArgs e)
    {
        if (_input.TouchCount != 2)
        {
            IsPinching = false;
            return;
        }

        Vector2 firstTouch = _input.GetTouchPosition(0);
        float distanceInPixels = Vector2.Distance(firstTouch, _input.GetTouchPosition(1));
        float deltaInPixels = distanceInPixels - _lastDistanceInPixels;
        _lastDistanceInPixels = distanceInPixels;
        if (_isPinching)
            Pinch?.Invoke(this, new PinchEventArgs(firstTouch, deltaInPixels));
        else
            IsPinching = true;
    }
}
