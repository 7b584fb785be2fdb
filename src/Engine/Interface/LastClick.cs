using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Remembers the last click of the main button. The rest of a double click is meant for what the first half has hit, not
/// for what has come to that place of the screen since.
/// </summary>
internal sealed class LastClick
{
    /// <summary>How long after a click another one can be the rest of a double click.</summary>
    public const float DoubleClickTimeInS = 0.5f;

    /// <summary>
    /// For how many frames a new screen can't be hit where the click before it was. That is half a second, of which none
    /// passes while the machine is busy making the screen.
    /// </summary>
    private const int DoubleClickFrames = 30;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private Vector2 _place = Nowhere;

    // The click before a new screen appeared, and for how long another one there isn't meant for that screen.
    private Vector2 _placeBeforeScreen;
    private int _framesLeft;

    // The world object that was clicked, where in the world that was, and when.
    private SceneObject? _worldObject;
    private Vector2 _worldPlace;
    private float _time;

    public void BeginFrame(InputState input)
    {
        _framesLeft = Math.Max(0, _framesLeft - 1);

        // A click after Escape has led back to another screen is no rest of a double click.
        if (input.PressedKeys.Count > 0)
            _place = Nowhere;
    }

    public void Remember(Vector2 place) => (_place, _worldObject) = (place, null);

    public void RememberWorldObject(SceneObject clicked)
    {
        if (GameHost.Current.Drawing.MainCamera is not { } camera)
            return;

        _worldObject = clicked;
        _worldPlace = camera.ScreenToWorld(_place);
        _time = GameHost.Current.Clock.RealTime;
    }

    /// <summary>From now on another screen lies there.</summary>
    public void IgnoreRest() => (_placeBeforeScreen, _framesLeft) = (_place, DoubleClickFrames);

    /// <summary>Whether a click there would be the rest of a double click on the screen before this one.</summary>
    public bool IsRestToIgnore(Vector2 position) => _framesLeft > 0 && IsAt(_placeBeforeScreen, position);

    /// <summary>What was clicked a moment ago at this spot of the screen, if the view has left it since.</summary>
    public SceneObject? FindWhatFlewAway(Vector2 position)
    {
        bool isRestOfDoubleClick = _worldObject.Exists()
            && GameHost.Current.Clock.RealTime - _time <= DoubleClickTimeInS
            && IsAt(_place, position)
            && GameHost.Current.Drawing.MainCamera is { } camera
            && Vector2.Distance(camera.WorldToScreen(_worldPlace), _place) > PointerRouter.DragThreshold;
        return isRestOfDoubleClick ? _worldObject : null;
    }

    private static bool IsAt(Vector2 click, Vector2 position) => Vector2.Distance(position, click) <= PointerRouter.ClickReach;
}
