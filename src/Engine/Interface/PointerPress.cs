using System.Numerics;
using Ironwake.Engine.Input;

namespace Ironwake.Engine.Interface;

/// <summary>One pointer button from going down to going up: who was pressed, and whether it became a drag.</summary>
internal sealed class PointerPress(PointerButton button)
{
    private const float LongestHurriedClickInS = 0.25f;

    /// <summary>So far a careless click may drag the view.</summary>
    private const float ReachInDragThresholds = 4;

    private Vector2 _from;
    private float _pressTime;
    private bool _isDown;
    private bool _hasMoved;
    private bool _isOnWorldObject;
    private SceneObject? _clickReceiver;
    private SceneObject? _upReceiver;
    private SceneObject? _dragReceiver;

    /// <summary>The object on which the button went down, while it is held.</summary>
    public SceneObject? Pressed { get; private set; }

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; private set; }

    private bool IsViewDragged => Dragged?.GetComponent<PointerBackground>() is not null;

    public void Advance(InputState input, PointerEvent pointer, PointerRouter router)
    {
        bool wasPressed = input.WasPressed(button);
        bool wasReleased = input.WasReleased(button);

        // Both in one frame: a quick click, unless the button is held now, when the older press ended first.
        bool isReleasedFirst = wasPressed && wasReleased && input.IsHeld(button);
        if (isReleasedFirst)
            End(Describe(pointer), router);
        if (wasPressed)
            Begin(pointer, router);
        Move(Describe(pointer));
        if (wasReleased && !isReleasedFirst)
            End(Describe(pointer), router);
    }

    private PointerEvent Describe(PointerEvent pointer) => pointer with
    {
        Button = button,
        PressPosition = _from,
        Pressed = Pressed,
        Dragged = Dragged,
    };

    private void Begin(PointerEvent pointer, PointerRouter router)
    {
        _from = pointer.Position;
        _pressTime = pointer.Time;
        _isDown = true;
        _hasMoved = false;
        _isOnWorldObject = router.IsOverWorldObject;
        Pressed = pointer.Hit;
        _upReceiver = PointerDelivery.FindListener<IPointerUp>(Pressed);
        _clickReceiver = PointerDelivery.FindListener<IPointerClick>(Pressed);
        _dragReceiver = router.FindReceiver<IDragListener>(Pressed);

        GameHost.Current.Interface.Press(Pressed);
        SceneObject? receiver = PointerDelivery.FindListener<IPointerDown>(Pressed);
        PointerDelivery.Send<IPointerDown>(receiver, Describe(pointer), static (listener, e) => listener.OnPointerDown(e));
    }

    private void Move(PointerEvent pointer)
    {
        if (!_isDown || pointer.Delta == Vector2.Zero)
            return;

        if (!_hasMoved)
        {
            if (Vector2.Distance(pointer.Position, _from) <= PointerRouter.DragThreshold)
                return;
            _hasMoved = true;
            Dragged = _dragReceiver;
            pointer = pointer with { Dragged = Dragged };
            PointerDelivery.Send<IBeginDrag>(Dragged, pointer, static (listener, e) => listener.OnBeginDrag(e));
        }

        PointerDelivery.Send<IDrag>(Dragged, pointer, static (listener, e) => listener.OnDrag(e));
    }

    private void End(PointerEvent pointer, PointerRouter router)
    {
        PointerDelivery.Send<IPointerUp>(_upReceiver, pointer, static (listener, e) => listener.OnPointerUp(e));

        bool isClick = _clickReceiver.Exists() && IsClick(pointer);
        if (Dragged.Exists())
        {
            SceneObject? under = PointerDelivery.FindListener<IDrop>(pointer.Hit);
            if (!IsViewDragged || !isClick && HasSlippedOn(under, pointer))
                PointerDelivery.Send<IDrop>(under, pointer, static (listener, e) => listener.OnDrop(e));
            PointerDelivery.Send<IEndDrag>(Dragged, pointer, static (listener, e) => listener.OnEndDrag(e));
        }

        if (button == PointerButton.Primary && (isClick || !_hasMoved))
            router.RememberClick(Pressed, pointer.Position);
        if (isClick)
            PointerDelivery.Send<IPointerClick>(_clickReceiver, pointer, static (listener, e) => listener.OnPointerClick(e));

        _isDown = false;
        Pressed = _upReceiver = _clickReceiver = _dragReceiver = Dragged = null;
    }

    /// <summary>What flies may have passed on under a pointer that stayed on its spot, or has taken a hurried one along.</summary>
    private bool IsClick(PointerEvent pointer)
    {
        if (!_hasMoved && _isOnWorldObject)
            return true;
        return Dragged is null
            ? _clickReceiver == PointerDelivery.FindListener<IPointerClick>(pointer.Hit)
            : IsViewDragged && _isOnWorldObject && pointer.Time - _pressTime <= LongestHurriedClickInS && IsWithinReach(pointer);
    }

    /// <summary>A careless click drags the view a little, and is still meant for what it began on.</summary>
    private bool HasSlippedOn(SceneObject? target, PointerEvent pointer) =>
        target == PointerDelivery.FindListener<IDrop>(Pressed) && IsWithinReach(pointer);

    private bool IsWithinReach(PointerEvent pointer) =>
        Vector2.Distance(pointer.Position, _from) <= ReachInDragThresholds * PointerRouter.DragThreshold;
}
