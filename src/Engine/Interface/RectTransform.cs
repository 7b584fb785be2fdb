using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Lays an object out as a rectangle within its parent's rectangle. Size and place are valid at any time, also on
/// hidden objects, and the object's <see cref="Transform"/> always holds the result: its local position is where the
/// pivot lies, seen from the parent's pivot. Whoever writes the local position moves the rectangle.
/// </summary>
public sealed class RectTransform : SceneComponent
{
    private Vector2 _anchorMin = Anchor.Centre;
    private Vector2 _anchorMax = Anchor.Centre;
    private Vector2 _pivot = Anchor.Centre;
    private Vector2 _sizeDelta = new(100, 100);

    private Vector2 _size;

    // Where the pivot lies at an anchored position of 0, in the parent's frame.
    private Vector2 _home;

    // The components that a walk through the tree asks for, so that it needs no look-up.
    internal Canvas? Canvas { get; set; }

    internal CanvasGroup? Group { get; set; }

    internal ClipArea? Clip { get; set; }

    internal Graphic? Graphic { get; set; }

    internal Control? Control { get; set; }

    internal LayoutGroup? Layout { get; set; }

    internal ContentFitter? Fitter { get; set; }

    internal Transition? Transition { get; set; }

    /// <summary>Its share of the room that is left over in a stack; with 0 it keeps its own length.</summary>
    public float Growth { get; set; }

    /// <summary>Whether a layout on the parent places this rectangle.</summary>
    public bool IsPlacedByLayout { get; set; } = true;

    /// <summary>The lower left anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set
        {
            _anchorMin = value;
            Place();
        }
    }

    /// <summary>The upper right anchor, as fractions of the parent's size.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set
        {
            _anchorMax = value;
            Place();
        }
    }

    /// <summary>The point that the position means and about which the rectangle turns, as fractions of its size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            Place();
            PlaceChildren();
        }
    }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => LocalPosition - _home;
        set => LocalPosition = _home + value;
    }

    /// <summary>How much larger the rectangle is than the space between its anchors; its size where they coincide.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (_sizeDelta == value)
                return;
            _sizeDelta = value;
            Place();
        }
    }

    /// <summary>The lower left corner's distance from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner's distance from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Width and height in units of the canvas. Setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => _size;
        set => SizeDelta += value - _size;
    }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>The rectangle around the own pivot.</summary>
    public Rect Area => new(-Size.X * _pivot.X, -Size.Y * _pivot.Y, Size.X, Size.Y);

    /// <summary>The smallest upright rectangle on the screen that holds this one, in pixels.</summary>
    public Rect WorldBounds
    {
        get
        {
            Span<Vector2> corners = stackalloc Vector2[4];
            GetWorldCorners(corners);
            return Rect.FromCorners(
                Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3])),
                Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3])));
        }
    }

    private Vector2 LocalPosition
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
    }

    /// <summary>Writes the four corners clockwise from the lower left.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        Rect area = Area;
        Matrix3x2 toWorld = Transform.LocalToWorld;
        corners[0] = Vector2.Transform(area.Min, toWorld);
        corners[1] = Vector2.Transform(new Vector2(area.X, area.Max.Y), toWorld);
        corners[2] = Vector2.Transform(area.Max, toWorld);
        corners[3] = Vector2.Transform(new Vector2(area.Max.X, area.Y), toWorld);
    }

    /// <summary>Whether a point in the world lies within. A rectangle that is scaled to nothing holds no point.</summary>
    public bool Contains(Vector2 world) =>
        Matrix3x2.Invert(Transform.LocalToWorld, out Matrix3x2 toLocal) && Area.Contains(Vector2.Transform(world, toLocal));

    /// <summary>A screen position, seen from the own pivot in the own units.</summary>
    public Vector2 ScreenToLocal(Vector2 screen) => Transform.InverseTransformPoint(screen);

    /// <summary>Sets both anchors at once.</summary>
    public void SetAnchors(Vector2 min, Vector2 max)
    {
        _anchorMin = min;
        _anchorMax = max;
        Place();
    }

    /// <summary>Sets the distances of the lower left and the upper right corner from their anchors.</summary>
    public void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    internal override void OnAttached()
    {
        SceneObject.RectTransform = this;
        Place();
        PlaceChildren();
    }

    /// <summary>Lays the rectangle out anew below another parent; its anchored position stays.</summary>
    internal void FollowParent() => Place();

    private void Place()
    {
        if (SceneObject is null)
            return;

        Rect parent = SceneObject.Parent?.RectTransform?.Area ?? default;
        Vector2 low = parent.Min + parent.Size * _anchorMin;
        Vector2 high = parent.Min + parent.Size * _anchorMax;

        Vector2 home = low + (high - low) * _pivot;
        if (home != _home)
        {
            Vector2 anchoredPosition = AnchoredPosition;
            _home = home;
            AnchoredPosition = anchoredPosition;
        }

        Vector2 size = high - low + _sizeDelta;
        if (size == _size)
            return;
        _size = size;
        PlaceChildren();
    }

    private void PlaceChildren()
    {
        foreach (SceneObject child in SceneObject.ChildList)
            child.RectTransform?.Place();
    }
}
