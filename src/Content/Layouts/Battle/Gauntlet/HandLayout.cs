using System.Numerics;
using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Cruisers.Slots;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Layouts.Battle.Gauntlet;

/// <summary>The five cards in the lower left corner, and the number of those that wait behind them.</summary>
internal static class HandLayout
{
    public static readonly Vector2 CardSize = new(128, 188);

    private const float DiscSize = 96;
    private const float DiscTop = 28;
    private const float OutlineWidth = 4;
    private const float NameHeight = 48;
    private const float BadgeSize = 28;
    private const float OverflowWidth = 56;
    private const float DragIconSize = 120;

    public static GauntletBuildPanel AddTo(RectTransform root)
    {
        RectTransform row = root.AddRow("GauntletHand", Theme.SmallGap, Anchor.TopLeft).Pin(Anchor.BottomLeft, new Vector2(HudTheme.Margin));
        BuildableClickAndDrag dragging = root.SceneObject.AddChild("BuildableClickAndDrag").AddComponent<BuildableClickAndDrag>();
        Image ghost = root.AddImage("ClickAndDragIcon").Sized(DragIconSize, DragIconSize).Hidden();
        GauntletDeckCardView[] cards = [.. Enumerable.Range(0, GauntletConstants.VisibleHandSize).Select(i => AddCard(row, i, ghost, dragging))];

        Image overflow = row.AddPanel("Overflow").Sized(OverflowWidth, Theme.ButtonHeight).AsColumn(OutlineWidth, alignment: Anchor.Centre)
            .WithToolTip("Overflow");
        overflow.AddIcon("Copy", Theme.TinyIconSize);
        return row.SceneObject.AddComponent(new GauntletBuildPanel
        {
            Cards = cards,
            Overflow = overflow.SceneObject,
            OverflowLabel = overflow.AddText("Count", Theme.TileName with { Wraps = false }),
        });
    }

    private static GauntletDeckCardView AddCard(RectTransform row, int index, Image ghost, BuildableClickAndDrag dragging)
    {
        RectTransform face = row.AddRect($"GauntletCard_{index}").Sized(CardSize.X, CardSize.Y).Arriving();
        Image sheet = face.AddPanel("Sheet").Stretch();
        Image glow = face.AddBox("RedGlow", Theme.Red).Stretch();
        Image outline = face.AddCircle("Outline", DiscSize + 2 * OutlineWidth, Theme.White).Pin(Anchor.Top, new Vector2(0, -DiscTop));
        Disc disc = new(outline, "Disc", DiscSize);

        Image price = face.AddBox("Price", Theme.White).AsRow(0, new Edges(Theme.SmallGap, 0)).Fitted()
            .Pin(Anchor.TopLeft, new Vector2(Theme.SmallGap, -Theme.SmallGap), new Vector2(0, BadgeSize));
        return face.SceneObject.AddComponent(new GauntletDeckCardView
        {
            Sheet = sheet.SceneObject.AddComponent<CanvasGroup>(),
            Glow = glow,
            Outline = outline,
            Circle = disc.Root,
            Icon = disc.Picture,
            CostLabel = price.AddText("CreditCost", Theme.TileName with { Wraps = false }),
            VariantIcon = face.AddImage("VariantIcon").Pin(Anchor.TopRight, new Vector2(-Theme.SmallGap), new Vector2(BadgeSize)),
            NameLabel = face.AddText("BuildingName", Theme.TileName.Centred().Shrinking())
                .Pin(Anchor.Bottom, new Vector2(0, OutlineWidth), new Vector2(CardSize.X - Theme.SmallGap, NameHeight)),
            DragGhost = ghost,
            ClickAndDrag = dragging,
            SelectedSound = new AudioClipWrapper(Sounds.Find("UI/building-selected")),
        });
    }
}
