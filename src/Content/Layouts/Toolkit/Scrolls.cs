using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Lists that scroll. They have no fill of their own; give them a size, and add entries to their content.</summary>
internal static class Scrolls
{
    /// <summary>What the bar takes from a view's right or lower side.</summary>
    public const float BarRoom = 16;

    private const float BarThickness = 6;

    /// <summary>One below the other, each as wide as the list.</summary>
    public static ScrollView AddScrollList(this SceneComponent parent, string id, float gap = 0)
    {
        ScrollView view = parent.AddView(id, isVertical: true);
        view.Content!.AsColumn(gap).Fitted();
        return view;
    }

    /// <summary>Side by side.</summary>
    public static ScrollView AddScrollStrip(this SceneComponent parent, string id, float gap = Theme.Gap)
    {
        ScrollView view = parent.AddView(id, isVertical: false);
        view.Content!.AsRow(gap).Fitted();
        return view;
    }

    /// <summary>In cells of one size, as many in a row as fit.</summary>
    public static ScrollView AddScrollGrid(this SceneComponent parent, string id, Vector2 cellSize, float gap = Theme.Gap)
    {
        ScrollView view = parent.AddView(id, isVertical: true);
        view.Content!.AsGrid(cellSize, gap).Fitted();
        return view;
    }

    private static ScrollView AddView(this SceneComponent parent, string id, bool isVertical)
    {
        // A clear image, so that the gaps can be dragged too.
        SceneObject root = parent.AddPanel(id).Tinted(Colour.Clear).SceneObject;
        root.AddComponent<ClipArea>();
        ScrollView view = root.AddComponent(new ScrollView { IsVertical = isVertical, IsHorizontal = !isVertical });

        view.Content = view.AddRect("Content");
        view.Content.Pivot = Anchor.TopLeft;
        view.Content.SetAnchors(isVertical ? Anchor.TopLeft : Anchor.BottomLeft, isVertical ? Anchor.TopRight : Anchor.TopLeft);
        view.Content.SizeDelta = isVertical ? new Vector2(-BarRoom, 0) : new Vector2(0, -BarRoom);
        view.Content.AnchoredPosition = Vector2.Zero;

        ScrollBar bar = root.AddChild("Bar").AddComponent(new ScrollBar(view) { Colour = Theme.Minor });
        LayAtEdge(bar.RectTransform, isVertical, BarThickness);

        // It is too thin to be grabbed itself.
        LayAtEdge(bar.AddPanel("Grip").Tinted(Colour.Clear).RectTransform, isVertical, BarRoom);
        return view;
    }

    private static void LayAtEdge(RectTransform part, bool isVertical, float thickness)
    {
        part.Pivot = Anchor.BottomRight;
        part.SetAnchors(isVertical ? Anchor.BottomRight : Anchor.BottomLeft, isVertical ? Anchor.TopRight : Anchor.BottomRight);
        part.SizeDelta = isVertical ? new Vector2(thickness, 0) : new Vector2(0, thickness);
        part.AnchoredPosition = Vector2.Zero;
    }
}
