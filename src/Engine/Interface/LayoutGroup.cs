using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Places the active children of its object in hierarchy order. That happens before the pointer looks for a hit and
/// before drawing, and only if something has changed; <see cref="RefreshNow"/> does it at once.
/// </summary>
public abstract class LayoutGroup : Element, IContentSize
{
    // A layout may change sizes on which one above or below it depends. More turns than this mean that two disagree.
    private const int MostTurns = 12;

    private readonly List<RectTransform> _items = [];
    private Vector2 _contentSize;
    private int _arranged;

    /// <summary>The room between the content and the sides.</summary>
    public Edges Padding { get; set; }

    /// <summary>Where the content lies if there is room left, as fractions; see <see cref="Anchor"/>.</summary>
    public Vector2 Alignment { get; set; } = Anchor.TopLeft;

    /// <summary>The area for the children, seen from the upper left corner, y down.</summary>
    protected Vector2 InnerSize => RectTransform.Size - Padding.Size;

    /// <summary>Lays out everything on and below an object, hidden or not.</summary>
    public static void RefreshNow(SceneObject root)
    {
        for (int turn = 0; turn < MostTurns && RefreshTree(root); turn++)
        {
        }
    }

    /// <summary>The room that the children take, with the padding, as they were placed last.</summary>
    public Vector2 GetContentSize(float width) => _contentSize;

    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Layout = this;
    }

    /// <summary>Which of an item's measures the layout sets, so that the item doesn't fit them to its content.</summary>
    protected internal abstract (bool Width, bool Height) Decides(RectTransform item);

    /// <summary>Gives each item its place by <see cref="Put"/> and returns the room that they take together.</summary>
    protected abstract Vector2 Arrange(List<RectTransform> items);

    /// <summary>The parts of a subclass's settings on which the result depends.</summary>
    protected abstract int GetSettingsHash();

    /// <summary>Places an item; the corner is its upper left one, seen from that of the inner area, y down.</summary>
    protected void Put(RectTransform item, Vector2 corner, Vector2 size)
    {
        item.SetAnchors(Anchor.TopLeft, Anchor.TopLeft);
        item.Size = size;
        corner += new Vector2(Padding.Left, Padding.Top);
        item.AnchoredPosition = new Vector2(corner.X + item.Pivot.X * size.X, -corner.Y - (1 - item.Pivot.Y) * size.Y);
    }

    /// <summary>Where content of a size begins so that it is aligned; x and y from the upper left corner.</summary>
    protected Vector2 Align(Vector2 content)
    {
        Vector2 room = Vector2.Max(InnerSize - content, Vector2.Zero);
        return new Vector2(room.X * Alignment.X, room.Y * (1 - Alignment.Y));
    }

    private static bool RefreshTree(SceneObject at)
    {
        bool hasChanged = false;
        List<SceneObject> children = at.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].IsActive)
                hasChanged |= RefreshTree(children[i]);
        }

        if (at.RectTransform is not { } rect)
            return hasChanged;
        if (rect.Layout is { IsEnabled: true, IsGone: false } layout)
            hasChanged |= layout.Refresh();
        if (rect.Fitter is { IsEnabled: true, IsGone: false } fitter)
            hasChanged |= fitter.Refresh();
        return hasChanged;
    }

    private bool Refresh()
    {
        CollectItems();
        if (Describe() == _arranged)
            return false;

        _contentSize = Arrange(_items) + Padding.Size;
        _arranged = Describe();
        return true;
    }

    private void CollectItems()
    {
        _items.Clear();
        List<SceneObject> children = SceneObject.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i] is { IsActive: true, IsGone: false, RectTransform: { IsPlacedByLayout: true } item })
                _items.Add(item);
        }
    }

    /// <summary>A number that changes with everything on which the layout depends.</summary>
    private int Describe()
    {
        HashCode hash = new();
        hash.Add(RectTransform.Size);
        hash.Add(Padding);
        hash.Add(Alignment);
        hash.Add(GetSettingsHash());
        for (int i = 0; i < _items.Count; i++)
        {
            hash.Add(_items[i].SceneObject.InstanceId);
            hash.Add(_items[i].Size);
            hash.Add(_items[i].Growth);
        }

        return hash.ToHashCode();
    }
}
