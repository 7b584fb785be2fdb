using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;

namespace Ironwake.Content.Layouts.Toolkit;

/// <summary>A row of a details panel: an icon and a label, and what is added stands at its right end.</summary>
internal sealed class StatRow
{
    public StatRow(SceneComponent parent, string id, TextKey key, string icon)
    {
        Root = parent.AddRect(id).Sized(Theme.SideColumnWidth - 2 * Theme.PanelPadding, Theme.StatRowHeight).AsRow();
        Icon = Root.AddIcon(icon, Theme.TinyIconSize).Tinted(Theme.Minor);
        Root.AddText("Label", key, Theme.Caption).Growing();
    }

    public RectTransform Root { get; }

    public Image Icon { get; }

    public Label AddValue(TextStyle? style = null) => Root.AddText("Value", (style ?? Theme.Value) with { Wraps = false });
}
