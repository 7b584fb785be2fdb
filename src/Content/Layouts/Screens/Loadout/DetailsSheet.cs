using System.Numerics;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Screens.Loadout;

/// <summary>What one details panel holds, from the disc down to the figures. It is hidden until it describes something.</summary>
internal sealed class DetailsSheet
{
    private const float DiscDiameter = 224;
    private const float NameHeight = 48;
    private const float DescriptionHeight = 96;
    private const float StatRowHeight = 36;

    public DetailsSheet(RectTransform root)
    {
        Root = root.Hidden().Arriving(from: Vector2.Zero)
            .AsColumn(gap: 0, new Edges(Theme.PanelPadding, Theme.PanelPadding, Theme.CardPadding, Theme.CardPadding));
        Disc = new Disc(Root.AddRect("Picture").Sized(0, DiscDiameter + Theme.SmallGap), "Disc", DiscDiameter);
        Disc.Root.Pin(Anchor.Top, Vector2.Zero);
        Name = Root.AddText("ItemName", Theme.ItemName.Shrinking()).Sized(0, NameHeight);
        Description = Root.AddText("ItemDescription", Theme.Body.Minor().FromTop().Shrinking()).Sized(0, DescriptionHeight);
        Stats = new StatsLayout(Root.AddColumn("Stats", gap: 0), StatRowHeight);
        Root.AddSpacer();
    }

    /// <summary>A column; what is added to it stands at its foot.</summary>
    public RectTransform Root { get; }

    public Disc Disc { get; }

    public Label Name { get; }

    public Label Description { get; }

    public StatsLayout Stats { get; }
}
