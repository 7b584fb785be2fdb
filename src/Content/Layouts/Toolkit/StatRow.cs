using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A row of a details panel: an icon and a label, and at its right end a value or five stars.</summary>
internal sealed class StatRow
{
    private const int NumOfStars = 5;
    private const float StarGap = 4;

    /// <param name="key">Nothing for a label that the controller writes.</param>
    public StatRow(SceneComponent parent, string id, TextKey? key, string icon)
    {
        Root = parent.AddRect(id).Sized(Theme.SideColumnWidth - 2 * Theme.PanelPadding, Theme.StatRowHeight).AsRow();
        Icon = Root.AddIcon(icon, Theme.TinyIconSize).Tinted(Theme.Minor);
        Label = Root.AddText("Label", key, Theme.Caption).Growing();
    }

    public RectTransform Root { get; }

    public Image Icon { get; }

    public Label Label { get; }

    public Label AddValue(TextStyle? style = null) => Root.AddText("Value", (style ?? Theme.Value) with { Wraps = false });

    /// <summary>Returns the red stars. Behind each lies an empty one, which is seen while the red one is hidden.</summary>
    public IReadOnlyList<Image> AddStars()
    {
        RectTransform row = Root.AddRow("Stars", StarGap);
        return [.. Enumerable.Range(0, NumOfStars).Select(_ =>
            row.AddIcon("Star", Theme.SmallIconSize).Tinted(Theme.Empty).AddIcon("Star").Stretch().Tinted(Theme.Red))];
    }
}
