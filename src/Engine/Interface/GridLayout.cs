/*
 * Derives the number of columns from the inner width and the rows from the item count, then places
 * items by index, row after row.
 */
using System.Numerics;

namespace Ironwake.Engine.Interface;

/// <summary>Places children in cells of one size, as many in a row as fit, from the top.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize { get; set; } = new(100, 100);

    public Vector2 Spacing { get; set; }

    protected internal override (bool Width, bool Height) Decides(RectTransform item) => (true, true);

    protected override Vector2 Arrange(List<RectTransform> items)
    {
        Vector2 step = CellSize + Spacing;
        // The last column needs no spacing after it, so one spacing is added to the width: 340
        // wide with cells of 100 and spacing of 20 gives 360 / 120 = 3 columns.
        int columns = Math.Max(1, (int)((InnerSize.X + Spacing.X) / step.X));
        int rows = (items.Count + columns - 1) / columns;
        Vector2 content = items.Count == 0
            ? Vector2.Zero
            : new Vector2(Math.Min(columns, items.Count), rows) * step - Spacing;

        Vector2 start = Align(content);
        for (int i = 0; i < items.Count; i++)
            Put(items[i], start + new Vector2(i % columns, i / columns) * step, CellSize);
        return content;
    }

    protected override int GetSettingsHash() => HashCode.Combine(CellSize, Spacing);
}
