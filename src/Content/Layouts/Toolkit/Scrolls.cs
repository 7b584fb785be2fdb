using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>Lists that scroll. They have no fill of their own; give them a size, and add entries to their content.</summary>
internal static class Scrolls
{
    /// <summary>What the bar takes from a view's right or lower side.</summary>
    public const float BarRoom = ScrollBar.Room;

    private const float BarThickness = 6;

    /// <summary>One below the other, each as wide as the list.</summary>
    public static ScrollView AddScrollList(this SceneComponent parent, string id, float gap = 0)
    {
        ScrollView view = parent.AddView(id, isVertical: true);
        view.Content!.AsColumn(gap).Fitted();
        return view;
    }

    /// <summary>Side by side.</summary>
    public static ScrollView AddScrollStrip(this SceneComponent parent, string id)
    {
        ScrollView view = parent.AddView(id, isVertical: false);
        view.Content!.AsRow().Fitted();
        return view;
    }

    /// <summary>In cells of one size, as many in a row as fit.</summary>
    public static ScrollView AddScrollGrid(this SceneComponent parent, string id, Vector2 cellSize, float gap)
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

        RectTransform bar = root.AddChild("Bar").AddComponent(new ScrollBar(view, BarThickness) { Colour = Theme.Minor }).RectTransform;
        bar.Pivot = Anchor.BottomRight;
        bar.SetAnchors(isVertical ? Anchor.BottomRight : Anchor.BottomLeft, isVertical ? Anchor.TopRight : Anchor.BottomRight);
        bar.SizeDelta = isVertical ? new Vector2(BarRoom, 0) : new Vector2(0, BarRoom);
        bar.AnchoredPosition = Vector2.Zero;
        return view;
    }
}
