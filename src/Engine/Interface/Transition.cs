using System.Numerics;
using Ironwake.Engine.Animation;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Lets its object glide in when it is activated, and fade out when it is deactivated. That is only how it is drawn:
/// for the pointer and for code it is there, and gone, at once. It goes by real time.
/// </summary>
public sealed class Transition : Element
{
    public const float ArrivalTimeInS = 0.25f;

    private const float LeavingTimeInS = 0.16f;

    private float _changedAt;
    private float _shownPresence;
    private float _presenceWhenLeft;

    /// <summary>Where it comes from and goes to, seen from its place.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>How long it waits before it arrives, so that neighbours come one after the other.</summary>
    public float DelayInS { get; init; }

    /// <summary>For what fills the screen: it is there at once, and the one before it fades over it.</summary>
    public bool ArrivesAtOnce { get; init; }

    /// <summary>Whether its object has been deactivated and is still seen.</summary>
    internal bool IsLeaving => !SceneObject.IsActive && !IsGone && _presenceWhenLeft > 0 && Age < LeavingTimeInS;

    private float Age => GameHost.Current.Clock.RealTime - _changedAt;

    /// <summary>How opaque the object is in this frame, and how far from its place in the world.</summary>
    internal (float Presence, Vector2 Shift) Show()
    {
        float presence = IsRunning ? _shownPresence = FindArrival() : _presenceWhenLeft;
        if (!SceneObject.IsActive)
            presence *= 1 - Easing.InOut.Apply(Math.Min(Age / LeavingTimeInS, 1));
        return (presence, Offset * Transform.Scale * (1 - presence));
    }

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Transition = this;
    }

    protected internal override void OnEnabled()
    {
        _changedAt = GameHost.Current.Clock.RealTime;
        _shownPresence = 0;
    }

    // What was never drawn doesn't show itself in order to leave.
    protected internal override void OnDisabled()
    {
        _changedAt = GameHost.Current.Clock.RealTime;
        _presenceWhenLeft = _shownPresence;
    }

    private float FindArrival() => ArrivesAtOnce ? 1 : Easing.Out.Apply(Math.Clamp((Age - DelayInS) / ArrivalTimeInS, 0, 1));
}
