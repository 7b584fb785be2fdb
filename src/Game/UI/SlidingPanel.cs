using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Properties;

namespace Ironwake.UI;

/// <summary>The base of panels that come and go.</summary>
public class Panel : SceneComponent
{
    public virtual void Show() => SceneObject.IsActive = true;

    public virtual void Hide() => SceneObject.IsActive = false;
}

public enum PanelState
{
    Shown = 0,
    Hidden = 1,

    /// <summary>On the way to one of the others.</summary>
    Sliding = 2,
}

/// <summary>How a panel slides. Lengths are in units of the canvas.</summary>
public sealed record SlidingPanelSettings
{
    /// <summary>How far above its hidden place the panel is shown.</summary>
    public float ShownPositionYDelta { get; init; } = 500;

    /// <summary>About how long sliding in takes, in seconds.</summary>
    public float ShowSmoothTimeInS { get; init; } = 0.05f;

    /// <summary>About how long sliding out takes, in seconds.</summary>
    public float HideSmoothTimeInS { get; init; } = 0.2f;

    /// <summary>How near the panel must be to count as arrived.</summary>
    public float PositionEqualityMargin { get; init; } = 2;

    /// <summary>The scale of the shown panel. Without one, the scale doesn't change.</summary>
    public Vector2? ShownScale { get; init; }

    /// <summary>How near the scale must be to count as reached.</summary>
    public float ScaleEqualityMargin { get; init; } = 0.005f;
}

/// <summary>
/// Slides between the place where it was laid out, which is the hidden one, and the shown one above it. It also moves
/// while the game is paused.
/// </summary>
public class SlidingPanel : Panel
{
    private readonly SettableBroadcastingProperty<PanelState> _state = new(PanelState.Sliding);

    private RectTransform? _rectTransform;
    private Vector2 _hiddenPosition;
    private Vector2 _hiddenScale;
    private Vector2 _slidePositionVelocity;
    private Vector2 _slideScaleVelocity;
    private PanelState _targetState;
    private bool _isAtRest = true;

    public SlidingPanel() => State = new BroadcastingProperty<PanelState>(_state);

    public SlidingPanelSettings Settings { get; init; } = new();

    /// <summary>Active while the panel moves, to keep the pointer from what lies behind it.</summary>
    public SceneObject? Blocker { get; init; }

    /// <summary>Inactive while the panel is hidden, so that nothing is drawn beyond the screen's edge.</summary>
    public SceneObject? Content { get; init; }

    public IBroadcastingProperty<PanelState> State { get; }

    /// <summary>Where the panel goes. Setting it starts a slide, even to the state that the panel is in.</summary>
    public PanelState TargetState
    {
        get => _targetState;
        set
        {
            _targetState = value;
            _isAtRest = false;
            if (IsShowing)
                Content?.IsActive = true;

            _state.Value = PanelState.Sliding;
        }
    }

    private bool IsShowing => _targetState == PanelState.Shown;

    private Vector2 TargetPosition =>
        IsShowing ? _hiddenPosition + new Vector2(0, Settings.ShownPositionYDelta) : _hiddenPosition;

    private Vector2 TargetScale => IsShowing && Settings.ShownScale is { } scale ? scale : _hiddenScale;

    private Vector2 Scale
    {
        get => new(Transform.LocalScale.X, Transform.LocalScale.Y);
        set => Transform.LocalScale = new Vector3(value, Transform.LocalScale.Z);
    }

    public void Initialise()
    {
        _rectTransform = SceneObject.GetRequiredComponent<RectTransform>();
        _hiddenPosition = _rectTransform.AnchoredPosition;
        _hiddenScale = Scale;
        Content?.IsActive = false;
        TargetState = PanelState.Hidden;
    }

    public override void Show() => TargetState = PanelState.Shown;

    public override void Hide() => TargetState = PanelState.Hidden;

    protected override void OnFrame()
    {
        if (_isAtRest || _rectTransform is null)
            return;

        (Vector2 position, Vector2 scale) = (_rectTransform.AnchoredPosition, Scale);
        Move(_rectTransform, TimeIW.Instance.UnscaledDeltaTime);

        bool hasArrived = Vector2.Distance(_rectTransform.AnchoredPosition, TargetPosition) <= Settings.PositionEqualityMargin
            && Vector2.Distance(Scale, TargetScale) <= Settings.ScaleEqualityMargin;
        if (Blocker is not null)
            Blocker.IsActive = !hasArrived;
        if (!hasArrived)
            return;

        // The last, invisible part of the way follows.
        _isAtRest = (position, scale) == (_rectTransform.AnchoredPosition, Scale);
        Content?.IsActive = IsShowing;
        _state.Value = _targetState;
    }

    private void Move(RectTransform rect, float seconds)
    {
        float smoothTime = IsShowing ? Settings.ShowSmoothTimeInS : Settings.HideSmoothTimeInS;
        rect.AnchoredPosition = Damping.Approach(
            rect.AnchoredPosition, TargetPosition, ref _slidePositionVelocity, smoothTime, float.PositiveInfinity, seconds);
        Scale = Damping.Approach(
            Scale, TargetScale, ref _slideScaleVelocity, smoothTime, float.PositiveInfinity, seconds);
    }
}
