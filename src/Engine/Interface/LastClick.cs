using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Remembers the last click of the main button. The rest of a double click is meant for what the first half has hit, not
/// for what has come to that place of the screen since.
/// </summary>
internal sealed class LastClick
{
    private const float DoubleClickTimeInS = 0.5f;

    /// <summary>
    /// For how many frames a new screen can't be hit where the click before it was. That is half a second, of which none
    /// passes while the machine is busy making the screen.
    /// </summary>
    private const int DoubleClickFrames = 30;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private Vector2 _place = Nowhere;
    private SceneObject? _clicked;
    private float _time;

    // Where in the world that was. Nothing for the interface and the background.
    private Vector2? _worldPlace;

    // The click before a new screen appeared, and for how long another one there isn't meant for that screen.
    private Vector2 _placeBeforeScreen;
    private int _framesLeft;

    public void BeginFrame(InputState input)
    {
        _framesLeft = Math.Max(0, _framesLeft - 1);

        // Whoever has pressed a key since, such as Escape, doesn't double-click.
        if (input.PressedKeys.Count > 0)
            (_place, _clicked, _framesLeft) = (Nowhere, null, 0);
        if (HasLeft(input))
            _framesLeft = 0;
    }

    /// <summary>Where the button was let go, be it after a click or a drag.</summary>
    public void LetGo(Vector2 place) => (_place, _worldPlace) = (place, null);

    /// <summary>Returns whether the click is the rest of a double click.</summary>
    public bool Add(SceneObject clicked, bool isWorldObject)
    {
        if (isWorldObject)
            _worldPlace = GameHost.Current.Drawing.MainCamera?.ScreenToWorld(_place);

        float time = GameHost.Current.Clock.RealTime;
        if (clicked == _clicked && time - _time <= DoubleClickTimeInS)
            return true;

        (_clicked, _time) = (clicked, time);
        return false;
    }

    /// <summary>From now on another screen lies there.</summary>
    public void IgnoreRest() => (_placeBeforeScreen, _framesLeft) = (_place, DoubleClickFrames);

    /// <summary>Whether a click there would be the rest of a double click on the screen before this one.</summary>
    public bool IsRestToIgnore(Vector2 position) => _framesLeft > 0 && IsAt(_placeBeforeScreen, position);

    /// <summary>The world object that was clicked a moment ago at this spot of the screen.</summary>
    public SceneObject? FindWorldObject(Vector2 position) =>
        _clicked.Exists()
        && _worldPlace is not null
        && GameHost.Current.Clock.RealTime - _time <= DoubleClickTimeInS
        && IsAt(_place, position)
            ? _clicked
            : null;

    /// <summary>Whether the view has left the place in the world that was clicked.</summary>
    public bool HasViewLeft() =>
        _worldPlace is { } worldPlace
        && GameHost.Current.Drawing.MainCamera is { } camera
        && Vector2.Distance(camera.WorldToScreen(worldPlace), _place) > PointerRouter.DragThreshold;

    /// <summary>
    /// Whoever goes elsewhere means the next click, be it there or back here. For a mouse that is seen on its way half the
    /// distance will do: only a finger, which is lifted in between, misses its spot by that much.
    /// </summary>
    private bool HasLeft(InputState input)
    {
        bool isPressing = input.IsHeld(PointerButton.Primary) || input.WasPressed(PointerButton.Primary);
        return input.PointerPosition != InputState.OffScreen
            && Vector2.Distance(input.PointerPosition, _placeBeforeScreen) > PointerRouter.ClickReach * (isPressing ? 1 : 0.5f);
    }

    private static bool IsAt(Vector2 click, Vector2 position) => Vector2.Distance(position, click) <= PointerRouter.ClickReach;
}
