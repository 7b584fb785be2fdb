using System.Numerics;
using Ironwake.Content.Layouts.Items;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.Content.Layouts.Screens.Results;

/// <summary>The cards on which a victory's loot rises from below. They keep to the side column, and leave the cruiser in view.</summary>
internal sealed class LootLayout
{
    private const float SlideInS = 0.16f;
    private const float DiscDiameter = 80;
    private const float DescriptionHeight = 56;
    private const float StatRowHeight = 28;

    /// <summary>A cruiser says more than others, and has fewer figures.</summary>
    private const float HullDescriptionHeight = DescriptionHeight + StatRowHeight;

    public LootLayout(ScreenFrame frame)
    {
        Vector2 size = new(Theme.SideColumnWidth, frame.Content.Height);
        RectTransform section = frame.Content.AddRect("UnlockedItemSection").Pin(Anchor.TopRight, new Vector2(0, -frame.Sheet.Height), size);
        RectTransform cards = section.AddRect("ItemDetails").Stretch();
        Section = section.SceneObject.AddComponent(new SlidingPanel
        {
            Content = cards.SceneObject,
            Settings = new SlidingPanelSettings { ShownPositionYDelta = frame.Sheet.Height, ShowSmoothTimeInS = SlideInS },
        });

        Middle = AddGroup(cards, "MiddleItemDetailsGroup", Anchor.BottomRight);
        Left = AddGroup(cards, "LeftItemDetailsGroup", Anchor.TopRight);
        Right = AddGroup(cards, "RightItemDetailsGroup", Anchor.BottomRight);
    }

    public SlidingPanel Section { get; }

    public ItemDetailsGroupController Middle { get; }

    public ItemDetailsGroupController Left { get; }

    public ItemDetailsGroupController Right { get; }

    private static ItemDetailsGroupController AddGroup(RectTransform cards, string id, Vector2 anchor)
    {
        RectTransform group = cards.AddRect(id).Pin(anchor, Vector2.Zero, new Vector2(Theme.SideColumnWidth, (cards.Height - Theme.Gap) / 2));
        Card building = new(group, "Building", DescriptionHeight);
        Card unit = new(group, "Unit", DescriptionHeight);
        Card hull = new(group, "Hull", HullDescriptionHeight);
        return group.SceneObject.AddComponent(new ItemDetailsGroupController
        {
            BuildingDetails = building.Root.AddComponent(new ComparableBuildingDetailsController
            {
                ItemImage = building.Picture, ItemName = building.Name, ItemDescription = building.Description, Stats = building.Stats.AddBuildingStats(),
            }),
            UnitDetails = unit.Root.AddComponent(new ComparableUnitDetailsController
            {
                ItemImage = unit.Picture, ItemName = unit.Name, ItemDescription = unit.Description, Stats = unit.Stats.AddUnitStats(),
            }),
            HullDetails = hull.Root.AddComponent(new ComparableCruiserDetailsController
            {
                ItemImage = hull.Picture, ItemName = hull.Name, ItemDescription = hull.Description, Stats = hull.Stats.AddCruiserStats(),
            }),
        });
    }

    private sealed class Card
    {
        public Card(RectTransform group, string kind, float descriptionHeight)
        {
            // Opaque, or the cruiser's lit windows shine between the stars.
            Image panel = group.AddPanel($"{kind}Details").Tinted(Theme.Silhouette).Stretch().AsColumn(Theme.SmallGap, Theme.CardPadding);
            Root = panel.SceneObject;
            RectTransform head = panel.AddRow("Head", Theme.CardGap);
            Picture = new Disc(head, "Disc", DiscDiameter).Picture;
            RectTransform names = head.AddColumn("Names", Theme.SmallGap).Growing();
            names.AddText("Kind", $"UI/PostBattleScreen/New{kind}", Theme.Caption.Minor());
            Name = names.AddText("ItemName", Theme.ItemName.Shrinking());
            Description = panel.AddText("ItemDescription", Theme.Body.Minor().FromTop().Shrinking()).Sized(0, descriptionHeight);
            Stats = new StatsLayout(panel.AddColumn("Stats", gap: 0), StatRowHeight);
        }

        public SceneObject Root { get; }

        public Image Picture { get; }

        public Label Name { get; }

        public Label Description { get; }

        public StatsLayout Stats { get; }
    }
}
