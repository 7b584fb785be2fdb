using System.Numerics;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Shows a part of something larger, which the player drags or turns the wheel over. Beyond its end the content
/// follows reluctantly and springs back. It moves in real time, also while the game is paused.
/// </summary>
public sealed class ScrollView : Element, IContentSize, IBeginDrag, IDrag, IEndDrag, IScroll
{
    private const float SpringBackTime = 0.1f;

    // The share of its speed that let-go content keeps after a second, and the speed at which it stands still.
    private const float KeptSpeed = 0.135f;
    private const float SlowestSpeed = 5;
    private const float NearEnough = 0.5f;

    /// <summary>Units for a notch of the wheel.</summary>
    private const float WheelStep = 80;

    /// <summary>A finger that is lifted reports no movement for a moment before.</summary>
    private const float LongestLiftInS = 0.05f;

    private Vector2 _velocity;
    private Vector2 _grabbedAt;
    private Vector2 _contentWhenGrabbed;
    private bool _isDragged;
    private float _heldStillForS;

    /// <summary>What is moved. It should be a child of the object that clips it.</summary>
    public RectTransform? Content { get; set; }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    /// <summary>Which part is shown: 0 is the left or the bottom end of the content, 1 the right or the top one.</summary>
    public Vector2 NormalisedPosition
    {
        get
        {
            Rect view = Viewport.Area;
            Rect content = ContentArea;
            Vector2 hidden = content.Size - view.Size;
            Vector2 passed = view.Min - content.Min;
            return new Vector2(Share(passed.X, hidden.X, 0), Share(passed.Y, hidden.Y, 1));
        }
        set
        {
            if (Content is null)
                return;

            LayoutGroup.RefreshNow(SceneObject);
            Rect view = Viewport.Area;
            Rect content = ContentArea;
            Vector2 hidden = Vector2.Max(content.Size - view.Size, Vector2.Zero);
            Move(MaskAxes(view.Min - hidden * value - content.Min));
            _velocity = Vector2.Zero;
            Move(Overshoot());
        }
    }

    /// <summary>How much of the content is seen, from 0 to 1 in each direction.</summary>
    public Vector2 SeenShare => Vector2.Min(Viewport.Size / Vector2.Max(ContentArea.Size, Vector2.One), Vector2.One);

    /// <summary>A press on any part of the content stops it, or that part would run away from a click.</summary>
    private bool IsPressed => GameHost.Current.Input.WasPressed(PointerButton.Primary)
        && PointerDelivery.FindListener<IScroll>(GameHost.Current.Pointer.Hit) == SceneObject;

    private RectTransform Viewport => Content?.SceneObject.Parent?.RectTransform ?? RectTransform;

    /// <summary>The content in the frame of the viewport.</summary>
    private Rect ContentArea
    {
        get
        {
            if (Content is not { } content)
                return default;
            Vector2 scale = new(content.Transform.LocalScale.X, content.Transform.LocalScale.Y);
            Vector2 position = new(content.Transform.LocalPosition.X, content.Transform.LocalPosition.Y);
            return new Rect(
                position.X + content.Area.X * scale.X,
                position.Y + content.Area.Y * scale.Y,
                content.Width * scale.X,
                content.Height * scale.Y);
        }
    }

    public Vector2 GetContentSize(float width) => ContentArea.Size;

    /// <summary>Moves the content no further than it takes to show a part of it.</summary>
    public void Reveal(RectTransform part)
    {
        LayoutGroup.RefreshNow(SceneObject);
        Rect view = Viewport.Area;
        Rect bounds = part.WorldBounds;
        Vector2 min = Viewport.Transform.InverseTransformPoint(bounds.Min);
        Vector2 max = Viewport.Transform.InverseTransformPoint(bounds.Max);
        Move(MaskAxes(Vector2.Max(view.Min - min, Vector2.Zero) + Vector2.Min(view.Max - max, Vector2.Zero)));
        Move(Overshoot());
        _velocity = Vector2.Zero;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Primary || Content is null)
            return;
        _isDragged = true;
        _grabbedAt = Viewport.ScreenToLocal(pointer.PressPosition);
        _contentWhenGrabbed = Content.AnchoredPosition;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isDragged || Content is null)
            return;

        Vector2 before = Content.AnchoredPosition;
        Content.AnchoredPosition = _contentWhenGrabbed + MaskAxes(Viewport.ScreenToLocal(pointer.Position) - _grabbedAt);
        Vector2 overshoot = Overshoot();
        Move(overshoot - Resist(overshoot));
        _velocity = (Content.AnchoredPosition - before) / GameHost.Current.Clock.UnscaledDeltaTime;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _isDragged = false;
        if (Overshoot() != Vector2.Zero)
            _velocity = Vector2.Zero;
    }

    public void OnScroll(PointerEvent pointer)
    {
        Vector2 notches = pointer.Scroll;
        if (IsHorizontal && !IsVertical && notches.X == 0)
            notches = new Vector2(notches.Y, 0);
        Move(MaskAxes(new Vector2(notches.X, -notches.Y) * WheelStep));
        Move(Overshoot());
        _velocity = Vector2.Zero;
    }

    protected internal override void OnFrame()
    {
        float time = GameHost.Current.Clock.UnscaledDeltaTime;
        if (Content is null)
            return;
        if (_isDragged)
        {
            // Held still, it isn't thrown when let go.
            _heldStillForS = GameHost.Current.Input.PointerDelta == Vector2.Zero ? _heldStillForS + time : 0;
            if (_heldStillForS > LongestLiftInS)
                _velocity = Vector2.Zero;
            return;
        }

        if (IsPressed)
            _velocity = Vector2.Zero;

        Vector2 overshoot = Overshoot();
        if (overshoot != Vector2.Zero)
        {
            Vector2 velocity = _velocity;
            Vector2 next = Damping.Approach(Vector2.Zero, overshoot, ref velocity, SpringBackTime, float.PositiveInfinity, time);
            bool isBack = Vector2.Distance(next, overshoot) < NearEnough;
            _velocity = isBack ? Vector2.Zero : velocity;
            Move(isBack ? overshoot : next);
        }
        else if (_velocity != Vector2.Zero)
        {
            _velocity *= MathF.Pow(KeptSpeed, time);
            if (_velocity.Length() < SlowestSpeed)
                _velocity = Vector2.Zero;
            Move(_velocity * time);
        }
    }

    protected internal override void OnDisabled()
    {
        _isDragged = false;
        _velocity = Vector2.Zero;
    }

    private static float Share(float passed, float hidden, float whenAllIsSeen) =>
        hidden > 0.01f ? Math.Clamp(passed / hidden, 0, 1) : whenAllIsSeen;

    private void Move(Vector2 by)
    {
        if (Content is { } content && by != Vector2.Zero)
            content.AnchoredPosition += by;
    }

    private Vector2 MaskAxes(Vector2 movement) => new(IsHorizontal ? movement.X : 0, IsVertical ? movement.Y : 0);

    /// <summary>How far the content has to move so that no gap shows. Content that is too small stays left and top.</summary>
    private Vector2 Overshoot()
    {
        Rect view = Viewport.Area;
        Rect content = ContentArea;
        float x = content.X > view.X || content.Width <= view.Width
            ? view.X - content.X
            : Math.Max(0, view.Max.X - content.Max.X);
        float y = content.Max.Y < view.Max.Y || content.Height <= view.Height
            ? view.Max.Y - content.Max.Y
            : Math.Min(0, view.Y - content.Y);
        return MaskAxes(new Vector2(x, y));
    }

    /// <summary>Beyond the end the content follows less and less, and never by more than the size of the view.</summary>
    private Vector2 Resist(Vector2 overshoot)
    {
        Vector2 size = Vector2.Max(Viewport.Size, Vector2.One);
        Vector2 distance = Vector2.Abs(overshoot);
        Vector2 reluctant = (Vector2.One - Vector2.One / (distance * 0.55f / size + Vector2.One)) * size;
        return new Vector2(MathF.CopySign(reluctant.X, overshoot.X), MathF.CopySign(reluctant.Y, overshoot.Y));
    }
}
