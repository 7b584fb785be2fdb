using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Engine.Interface;

/// <summary>
/// Builds and places elements. A call that adds one makes a child with everything that it needs and returns its component.
/// <code>
/// Image orders = canvas.AddPanel("Orders").Pin(Anchor.BottomRight, new(-24, 24), new(340, 0)).StackDown(12, padding: 24);
/// </code>
/// </summary>
public static class InterfaceBuilding
{
    /// <summary>Adds a root object with a canvas over the whole screen.</summary>
    public static Canvas AddCanvas(this Scene scene, string name, int sortingOrder = 0)
    {
        SceneObject root = new(name);
        Canvas canvas = root.AddComponent(new Canvas { SortingOrder = sortingOrder });
        scene.Add(root);
        return canvas;
    }

    /// <summary>Puts a rectangle at one of the nine places of its parent, by the same place of its own.</summary>
    /// <param name="size">A measure of 0 is left to the content, if the element fits itself to that.</param>
    public static T Pin<T>(this T element, Vector2 anchor, Vector2 offset, Vector2 size) where T : SceneComponent =>
        element.Pin(anchor, offset).Sized(size.X, size.Y);

    /// <summary>The same for an element that knows its size.</summary>
    public static T Pin<T>(this T element, Vector2 anchor, Vector2 offset = default) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        Vector2 size = rect.Size;
        rect.SetAnchors(anchor, anchor);
        rect.Pivot = anchor;
        rect.Size = size;
        rect.AnchoredPosition = offset;
        return element;
    }

    /// <summary>Lets a rectangle fill its parent but for the margins.</summary>
    public static T Stretch<T>(this T element, Edges margins = default) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        rect.SetAnchors(Vector2.Zero, Vector2.One);
        rect.SetOffsets(new Vector2(margins.Left, margins.Bottom), new Vector2(-margins.Right, -margins.Top));
        return element;
    }

    /// <summary>Sets the size where a layout or the anchors decide the place.</summary>
    /// <remarks>A measure of 0 is left to the content, if the element fits itself to that.</remarks>
    public static T Sized<T>(this T element, float width, float height) where T : SceneComponent
    {
        RectTransform rect = RectOf(element);
        rect.Size = new Vector2(width, height);
        if (rect.Fitter is { } fitter)
        {
            fitter.FitsWidth &= width == 0;
            fitter.FitsHeight &= height == 0;
        }

        return element;
    }

    /// <summary>Gives an element of a stack a share of the room that the others leave.</summary>
    public static T Growing<T>(this T element, float share = 1) where T : SceneComponent
    {
        RectOf(element).Growth = share;
        return element;
    }

    /// <summary>Takes an element out of its parent's layout, so that it can be pinned over the others.</summary>
    public static T Floating<T>(this T element) where T : SceneComponent
    {
        RectOf(element).IsPlacedByLayout = false;
        return element;
    }

    /// <summary>Stacks what is added from now on from the top, at full width. The element becomes as high as that needs.</summary>
    public static T StackDown<T>(this T element, float spacing = 0, Edges padding = default) where T : SceneComponent
    {
        element.SceneObject.AddComponent(
            new StackLayout { IsVertical = true, Spacing = spacing, Padding = padding, FillsAcross = true });
        element.SceneObject.AddComponent(new ContentFitter { FitsHeight = true });
        return element;
    }

    /// <summary>Stacks what is added from now on from the left, at full height, all equally wide.</summary>
    public static T StackRight<T>(this T element, float spacing = 0, Edges padding = default) where T : SceneComponent
    {
        element.SceneObject.AddComponent(
            new StackLayout { Spacing = spacing, Padding = padding, FillsAcross = true, FillsAlong = true });
        return element;
    }

    /// <summary>An empty rectangle, to hold others.</summary>
    public static RectTransform AddRect(this SceneComponent parent, string name) =>
        parent.SceneObject.AddChild(name).AddComponent<RectTransform>();

    /// <summary>A black panel with round corners that catches the pointer.</summary>
    public static Image AddPanel(this SceneComponent parent, string name) => parent.SceneObject.AddChild(name)
        .AddComponent(new Image { Colour = Palette.Panel, CornerRadius = Palette.PanelRadius });

    /// <summary>A picture that lets the pointer through.</summary>
    public static Image AddImage(this SceneComponent parent, string name, Sprite? sprite = null) => parent.SceneObject
        .AddChild(name).AddComponent(new Image { Sprite = sprite, KeepsAspect = true, TakesHits = false });

    /// <summary>A list that scrolls. Add its entries to <see cref="ScrollView.Content"/>, which stacks them.</summary>
    public static ScrollView AddScrollView(this SceneComponent parent, string name, float spacing = 0, Edges padding = default)
    {
        Image panel = parent.AddPanel(name);
        panel.SceneObject.AddComponent<ClipArea>();
        ScrollView view = panel.SceneObject.AddComponent<ScrollView>();

        RectTransform content = panel.AddRect("Content");
        content.SetAnchors(Anchor.TopLeft, Anchor.TopRight);
        content.Pivot = Anchor.Top;
        content.SizeDelta = Vector2.Zero;
        content.AnchoredPosition = Vector2.Zero;
        view.Content = content.StackDown(spacing, padding);
        return view;
    }

    private static RectTransform RectOf(SceneComponent element) =>
        element.SceneObject.RectTransform
        ?? throw new ArgumentException($"{element} is no element of the interface.", nameof(element));
}
