using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.Content.Layouts.Items;

/// <summary>The side panel of a shop: a thing on its disc, its name and words, and room for its figures.</summary>
internal sealed class OfferPanel
{
    private const float LargeDisc = 256;
    private const float SmallDisc = 176;
    private const float NameHeight = 40;
    private const float ShortDescriptionHeight = 84;
    private const float StatRowHeight = 40;

    /// <param name="hasStats">Whether picture and words leave room for rows of figures.</param>
    public OfferPanel(SceneComponent parent, string id, bool hasStats)
    {
        Root = parent.AddPanel(id).Stretch().AsColumn(Theme.SmallGap, Theme.PanelPadding).Hidden().Arriving(from: Vector2.Zero);
        float diameter = hasStats ? SmallDisc : LargeDisc;
        Disc = new Disc(Root.AddRect("Showcase").Sized(0, diameter + Theme.Gap), "Disc", diameter);
        Disc.Root.Pin(Anchor.Top);
        Name = Root.AddText("Name", Theme.ItemName.Shrinking()).Sized(0, NameHeight);
        Subhead = Root.AddText("Subhead", Theme.Caption.In(Theme.Window));
        Description = hasStats
            ? Root.AddText("Description", Theme.Body.Minor().FromTop().Shrinking()).Sized(0, ShortDescriptionHeight)
            : Root.AddText("Description", Theme.Body.Minor());
    }

    /// <summary>A column, hidden at first.</summary>
    public Image Root { get; }

    public Disc Disc { get; }

    public Label Name { get; }

    public Label Subhead { get; }

    public Label Description { get; }

    public StatsLayout AddStats(string id = "Stats") => new(Root.AddColumn(id, gap: 0), StatRowHeight);

    public Image AddVariantIcon() => VariantBadge.AddTo(Disc.Root, Theme.SmallButtonHeight);
}
