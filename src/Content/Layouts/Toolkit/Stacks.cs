using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>
/// Rows and columns. They are as large as their content, unless they are given a size, are stretched, or grow.
/// <code>
/// RectTransform row = panel.AddRow("Name");
/// row.AddText("PlayerName", Theme.ItemName).Growing();
/// row.AddIconButton(new CanvasGroupButton(), "EditNameButton", "Edit", ButtonLooks.OnPanel);
/// </code>
/// </summary>
internal static class Stacks
{
    /// <inheritdoc cref="AsRow"/>
    public static RectTransform AddRow(this SceneComponent parent, string id, float gap = Theme.Gap, Vector2? alignment = null) =>
        parent.AddRect(id).AsRow(gap, default, alignment).Fitted();

    /// <inheritdoc cref="AsColumn"/>
    public static RectTransform AddColumn(this SceneComponent parent, string id, float gap = Theme.Gap, Vector2? alignment = null) =>
        parent.AddRect(id).AsColumn(gap, default, alignment).Fitted();

    /// <summary>A black panel whose content is a column.</summary>
    public static Image AddColumnPanel(this SceneComponent parent, string id, float gap = Theme.Gap) =>
        parent.AddPanel(id).AsColumn(gap, Theme.PanelPadding).Fitted();

    /// <summary>Children stand side by side and keep their sizes.</summary>
    /// <param name="alignment">An <see cref="Anchor"/>; left, and in the middle of the height, if left out.</param>
    public static T AsRow<T>(this T element, float gap = Theme.Gap, Edges padding = default, Vector2? alignment = null)
        where T : SceneComponent
    {
        element.SceneObject.AddComponent(new StackLayout { Spacing = gap, Padding = padding, Alignment = alignment ?? Anchor.Left });
        return element;
    }

    /// <summary>Children stand one below the other, each as wide as the column.</summary>
    /// <param name="alignment">An <see cref="Anchor"/>. With one, the children keep their own widths.</param>
    public static T AsColumn<T>(this T element, float gap = Theme.Gap, Edges padding = default, Vector2? alignment = null)
        where T : SceneComponent
    {
        element.SceneObject.AddComponent(new StackLayout
        {
            IsVertical = true, Spacing = gap, Padding = padding, FillsAcross = alignment is null, Alignment = alignment ?? Anchor.TopLeft,
        });
        return element;
    }

    /// <summary>Children stand in cells of one size, as many in a row as fit.</summary>
    public static T AsGrid<T>(this T element, Vector2 cellSize, float gap = Theme.Gap) where T : SceneComponent
    {
        element.SceneObject.AddComponent(new GridLayout { CellSize = cellSize, Spacing = new Vector2(gap) });
        return element;
    }

    /// <summary>Makes a row, column or grid as large as its content.</summary>
    public static T Fitted<T>(this T element) where T : SceneComponent
    {
        element.SceneObject.AddComponent(new ContentFitter { FitsWidth = true, FitsHeight = true });
        return element;
    }

    /// <summary>Empty room that grows, and so pushes what follows to the other end.</summary>
    public static RectTransform AddSpacer(this SceneComponent parent) => parent.AddRect("Spacer").Sized(0, 0).Growing();

    /// <summary>Places an element as a picture of the design measures it: from its parent's upper left corner, y down.</summary>
    public static T At<T>(this T element, float x, float y, float width, float height) where T : SceneComponent =>
        element.Pin(Anchor.TopLeft, new Vector2(x, -y), new Vector2(width, height));
}
