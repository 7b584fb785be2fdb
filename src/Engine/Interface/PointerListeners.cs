namespace Ironwake.Engine.Interface;

// Any component can implement these. An event goes to the topmost object under the pointer or its nearest ancestor
// with a running component that listens to it, and there to all that do.

/// <summary>The base of everything that listens to the pointer.</summary>
public interface IPointerListener;

/// <summary>The base of what makes an object one that the pointer is over.</summary>
public interface IHoverListener : IPointerListener;

/// <summary>The base of what makes an object one that is dragged.</summary>
public interface IDragListener : IPointerListener;

public interface IPointerEnter : IHoverListener
{
    /// <summary>The pointer came over the object, also with a button held.</summary>
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit : IHoverListener
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IPointerDown : IPointerListener
{
    void OnPointerDown(PointerEvent pointer);
}

public interface IPointerUp : IPointerListener
{
    /// <summary>The button that went down on the object went up, wherever the pointer is now.</summary>
    void OnPointerUp(PointerEvent pointer);
}

public interface IPointerClick : IPointerListener
{
    /// <summary>
    /// A button went down and up over the object, and nothing was dragged by it. A world object may have moved on meanwhile.
    /// </summary>
    void OnPointerClick(PointerEvent pointer);
}

public interface IBeginDrag : IDragListener
{
    void OnBeginDrag(PointerEvent pointer);
}

public interface IDrag : IDragListener
{
    /// <summary>The pointer moved; at most one call a frame, with the whole movement.</summary>
    void OnDrag(PointerEvent pointer);
}

public interface IEndDrag : IDragListener
{
    void OnEndDrag(PointerEvent pointer);
}

public interface IDrop : IPointerListener
{
    /// <summary>Something else than the view was dragged here and let go. Comes before the end of the drag.</summary>
    void OnDrop(PointerEvent pointer);
}

public interface IScroll : IPointerListener
{
    void OnScroll(PointerEvent pointer);
}
