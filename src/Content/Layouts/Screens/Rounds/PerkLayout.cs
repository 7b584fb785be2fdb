using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Battle.Hud;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The choice of a perk: three cards and the list of those owned, above the two cruisers of the coming round.</summary>
internal sealed class PerkLayout
{
    private const float DiscDiameter = 224;
    private const float DiscTop = 64;
    private const float GlowDiameter = 256;
    private const float GlowOpacity = 0.25f;
    private const float AmountHeight = 136;
    private const float PipSize = 16;
    private const float DealDelayInS = 0.08f;

    private static readonly Vector2 BoxSize = new(416, 496);

    public PerkLayout(SceneComponent parent)
    {
        ScreenFrame frame = BetweenRoundsLayout.AddScreen(parent, "PerkScreen", "UI/Rounds/ChoosePerk", "Chevrons2");
        Place place = frame.AddPlace(Skies.Dusk, new PlaceView { Horizon = 0.855f, Light = (-270, 850, 340) });
        place.AddSilhouette("Units/Frigate", x: -730, length: 150);
        PlayerHull = place.AddHull(null, x: -260, length: 560, isArmed: true);
        BossHull = place.AddHull(null, x: 520, length: 380, facesLeft: true);

        (PauseBonusStatsController owned, ScrollView list) = AddOwnedList(frame.Side);
        Screen = frame.Attach(new GauntletPerkScreenController
        {
            OfferBoxes = [.. Enumerable.Range(0, GauntletPerkCatalog.OfferCount).Select(position => AddBox(frame.Main, position))],
            OwnedPerks = owned,
            OwnedPerksScroll = list,
            NextButton = frame.AddPrimary(new CanvasGroupButton(), "NextButton", "UI/Rounds/Next", "Play").Arriving(),
        });
    }

    public GauntletPerkScreenController Screen { get; }

    public IHullPicture PlayerHull { get; }

    public IHullPicture BossHull { get; }

    private static GauntletPerkBoxView AddBox(RectTransform main, int position)
    {
        RectTransform slot = main.AddRect("Slot").At(position * (BoxSize.X + Theme.Gap), Theme.Gap, BoxSize.X, BoxSize.Y)
            .Arriving(position * DealDelayInS);
        ButtonFace face = slot.AddButtonFace($"PerkBox{position}", ButtonLooks.Secondary, BoxSize);

        RectTransform header = face.AddRect("Header").At(Theme.CardPadding, Theme.Gap, BoxSize.X - 2 * Theme.CardPadding, Theme.IconSize)
            .AsRow(Theme.SmallGap);
        Image icon = header.AddImage("PerkIcon").Sized(Theme.TinyIconSize, Theme.TinyIconSize);
        Label grade = header.AddText("Grade", Theme.Caption).Growing();
        Image[] pips = [.. Theme.Rarities.Select(_ => header.AddIcon("Pip", PipSize).Tinted(Theme.Empty).AddIcon("Pip").Stretch())];

        Image glow = face.AddCircle("PerkGlow", GlowDiameter, Theme.White.WithAlpha(GlowOpacity))
            .Pin(Anchor.Top, new Vector2(0, (GlowDiameter - DiscDiameter) / 2 - DiscTop)).Hidden().Arriving(from: Vector2.Zero);
        Disc disc = new(face, "PerkBoxImage", DiscDiameter);
        disc.Root.Pin(Anchor.Top, new Vector2(0, -DiscTop));
        disc.Picture.Stretch(Theme.SmallGap);

        float width = BoxSize.X - 2 * Theme.Gap;
        float amountTop = DiscTop + DiscDiameter + Theme.SmallGap;
        Label amount = face.AddText("BonusAmount", Theme.HeroNumber.Centred().Shrinking()).At(Theme.Gap, amountTop, width, AmountHeight);
        Label label = face.AddText("PerkLabel", Theme.Heading.Centred().Shrinking())
            .At(Theme.Gap, amountTop + AmountHeight - Theme.SmallGap, width, Theme.StatRowHeight);
        foreach (Graphic graphic in (Graphic[])[icon, grade, amount, label])
            face.AddFace(graphic);

        return face.SceneObject.AddComponent(new GauntletPerkBoxView
        {
            Button = face.SceneObject.AddComponent<CanvasGroupButton>(),
            BoxImage = disc.Root,
            PerkGlow = glow,
            PerkPicture = disc.Picture,
            PerkIcon = icon,
            BonusAmount = amount,
            PerkLabel = label,
            GradeLabel = grade,
            Pips = pips,
            RarityColours = Theme.Rarities,
            FindLook = PerkPictures.Find,
        });
    }

    private static (PauseBonusStatsController Owned, ScrollView List) AddOwnedList(RectTransform side)
    {
        Image panel = side.AddPanel("OwnedPerks").At(0, 0, Theme.SideColumnWidth, BoxSize.Y + Theme.Gap)
            .AsColumn(Theme.Gap, new Edges(Theme.PanelPadding, Theme.SmallGap, Theme.PanelPadding, Theme.Gap));
        panel.AddText("Heading", "UI/Rounds/YourPerks", Theme.Heading);
        Label none = panel.AddText("None", "UI/Rounds/NoPerks", Theme.Body.Minor());
        ScrollView list = panel.AddScrollList("List").Growing();
        return (
            panel.SceneObject.AddComponent(new PauseBonusStatsController { Rows = BonusListLayout.AddRows(list.Content!), EmptyNotice = none.SceneObject }),
            list);
    }
}
