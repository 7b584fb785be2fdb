using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Text;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Ending;
using Ironwake.Scenes;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Screens.Results;

/// <summary>The reckoning after a battle: four cards over the burning wrecks, and the purser's ledger beside them.</summary>
internal static class DestructionLayout
{
    private const float CardRevealInS = 0.7f;
    private const float CardHeight = 296;
    private const float CardDiscDiameter = 152;
    private const float NumberWidth = 32;
    private const float FirstCardScale = 1.25f;
    private const float BadgeSize = 144;
    private const float ModalInS = 2.4f;
    private const float ModalWidth = 800;
    private const float OldBadgeSize = 128;
    private const float NewBadgeSize = 256;
    private const float LedgerWidth = Theme.SideColumnWidth - 2 * Theme.PanelPadding;

    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Destruction");
        canvas.SceneObject.AddComponent(new DestructionSceneGod { Screen = AddTo(canvas) });
    }

    public static void BuildOnline(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Destruction");
        canvas.SceneObject.AddComponent(new PvPDestructionSceneGod { Screen = AddTo(canvas, namesHull: true) });
    }

    /// <param name="namesHull">The scene's god writes the name of a hull on the cruiser's card.</param>
    private static DestructionScreen AddTo(SceneComponent parent, bool namesHull = false)
    {
        ScreenFrame frame = new(parent, "DestructionScreen");
        AddWrecks(frame);
        RectTransform cards = frame.Main.AddRect("Cards").Stretch();
        Image ledger = frame.Side.AddPanel("Ledger").Stretch().AsColumn(Theme.CardGap, Theme.PanelPadding);
        Image rewards = frame.ActionsRight.AddPanel("RewardsCounter").AsRow(Theme.ZoneGap, new Edges(Theme.PanelPadding, 0)).Fitted()
            .Sized(0, Theme.ButtonHeight).Hidden().Arriving();
        rewards.AddText("Label", "UI/Destruction/PrizeMoney", Theme.Caption.Minor() with { Wraps = false });
        Price coins = new(rewards, "Coins", Currency.Coins);
        Price credits = new(rewards, "Credits", Currency.Credits);

        return frame.Attach(new DestructionScreen
        {
            ScreenTitle = frame.AddTitle("UI/Destruction/Title"),
            DestructionCards =
            [
                AddCard(cards, TargetType.Aircraft, "Buildables/Units/Aircraft/bomber/7"),
                AddCard(cards, TargetType.Ships, "Units/Frigate"),
                AddCard(cards, TargetType.Cruiser, "Hulls/Raptor", namesHull),
                AddCard(cards, TargetType.Buildings, "Buildings/ControlTower"),
            ],
            DamageCausedValueText = AddFigure(ledger, "DamageCaused", Theme.ItemName),
            TimeValueText = AddFigure(ledger, "Time", Theme.ItemName),
            ScoreText = AddFigure(ledger, "Score", Theme.HeroNumber),
            NewsText = AddNews(frame),
            RankProgress = AddRank(frame, ledger),
            AllTimeDamageValueText = AddFigure(ledger, "AllTimeDamage", Theme.ItemName),
            RewardsCounter = rewards.SceneObject,
            CoinsCounter = coins.Root.SceneObject,
            CoinsText = coins.Amount,
            CreditsCounter = credits.Root.SceneObject,
            CreditsText = credits.Amount,
            SkipButton = frame.Actions.AddSecondaryButton(new CanvasGroupButton(), "SkipButton", "UI/Destruction/Skip", "Skip"),
            NextButton = frame.AddPrimary(new CanvasGroupButton(), "NextButton", "UI/NextButton", "Play"),
        });
    }

    private static void AddWrecks(ScreenFrame frame)
    {
        Place place = frame.AddPlace(Skies.Dusk, new PlaceView { Horizon = 0.76f, Light = (-250, 730, 380), Skyline = "Wreckyards" });
        place.AddSilhouette("Units/SiegeDestroyer", x: 0, length: 680, on: place.AddProp().Move(-270, altitude: -10, tilt: 13));
        place.AddSilhouette("Units/Frigate", x: 0, length: 260, facesLeft: true, on: place.AddProp().Move(-790, altitude: -6, tilt: -20));
        place.AddSilhouette("Units/GunBoat", x: 0, length: 160, on: place.AddProp().Move(250, altitude: -4, tilt: 28));
        place.AddSmoke(x: -390, altitude: 60, height: 520);
        place.AddSmoke(x: -770, altitude: 36, height: 280);
    }

    private static DestructionCard AddCard(RectTransform cards, TargetType type, string picture, bool isNamed = false)
    {
        int numOfCards = DestructionTally.Types.Count;
        float width = (cards.Width - (numOfCards - 1) * Theme.Gap) / numOfCards;
        Image card = cards.AddPanel($"{type}Card").AsColumn(Theme.SmallGap, Theme.CardPadding, Anchor.Top).Hidden()
            .Pin(Anchor.Top, Vector2.Zero, new Vector2(width, CardHeight));
        card.RectTransform.Pivot = Anchor.Centre;
        card.RectTransform.AnchoredPosition = new Vector2(((int)type - (numOfCards - 1) / 2f) * (width + Theme.Gap), -CardHeight / 2);

        Disc disc = new(card, "Disc", CardDiscDiameter);
        disc.Picture.Sprite = Pictures.Find(picture);
        RectTransform heading = card.AddRow("Heading", Theme.SmallGap).Sized(0, Theme.StatRowHeight);
        Label description = heading
            .AddText("Description", isNamed ? default(TextKey?) : $"UI/Destruction/{type}", Theme.Heading.Minor().Centred().Shrinking())
            .Sized(0, Theme.StatRowHeight);
        description.SceneObject.GetRequiredComponent<ContentFitter>().GreatestWidth = width - 2 * Theme.CardPadding - NumberWidth;
        CanvasGroup group = card.SceneObject.AddComponent<CanvasGroup>();
        return card.SceneObject.AddComponent(new DestructionCard
        {
            Image = disc.Picture,
            Description = description,
            NumberOfUnitsDestroyed = heading.AddText("NumberDestroyed", Theme.Value with { Wraps = false }),
            DestructionValue = card.AddText("Value", Theme.ItemName with { Wraps = false }),

            // It comes down like a stamp, in the first part of the time in which its damage is counted.
            Animator = card.SceneObject.AddComponent(new Animator(new AnimationClip(DestructionCard.RevealState, CardRevealInS, time =>
            {
                float landed = Math.Min(1, time * 2);
                group.Opacity = Easing.Out.Apply(landed);
                card.Transform.LocalScale = new Vector3(float.Lerp(FirstCardScale, 1, Easing.Overshoot.Apply(landed)));
            }))),
        });
    }

    private static Label AddFigure(Image ledger, string id, TextStyle style)
    {
        const float LineHeight = 1.25f;
        RectTransform entry = ledger.AddColumn(id, gap: 0);
        entry.AddText("Label", $"UI/Destruction/{id}", Theme.Caption.Minor());
        return entry.AddText($"{id}Text", style.Shrinking() with { Wraps = false }).Sized(LedgerWidth, style.Size * LineHeight);
    }

    /// <summary>In the place where a promotion is announced, which lies over it for a moment.</summary>
    private static Label AddNews(ScreenFrame frame)
    {
        Image panel = frame.Main.AddPanel("News").AsRow(Theme.Gap, new Edges(Theme.PanelPadding, 0)).Fitted()
            .Pin(Anchor.Bottom, Vector2.Zero, new Vector2(0, Theme.ButtonHeight)).Hidden().Arriving();
        panel.AddIcon("Chat").Tinted(Theme.Red);
        return panel.AddText("NewsText", Theme.TileName with { Wraps = false });
    }

    private static RankProgress AddRank(ScreenFrame frame, Image ledger)
    {
        ledger.AddSpacer();
        RectTransform row = ledger.AddRow("Rank");
        Image badge = row.AddImage("RankImage").Sized(BadgeSize, BadgeSize);
        RectTransform words = row.AddColumn("Words", gap: 0).Growing();
        RectTransform number = words.AddRow("Number", Theme.SmallGap);
        number.AddText("Label", "UI/Destruction/Rank", Theme.Caption.Minor());
        RankDisplay rank = new(badge, words.AddText("RankNameText", Theme.ItemName.Shrinking()), number.AddText("RankNumber", Theme.Caption.Minor()));

        Image modal = frame.Main.AddPanel("LevelUpModal").Tinted(Theme.Silhouette).AsColumn(Theme.CardGap, Theme.PanelPadding, Anchor.Top).Fitted()
            .Pin(Anchor.Bottom, Vector2.Zero, new Vector2(ModalWidth, 0)).Hidden().Arriving();
        modal.AddText("Heading", "UI/Destruction/Promoted", Theme.Title);
        RectTransform ranks = modal.AddRow("Ranks", Theme.ZoneGap);
        RankDisplay oldRank = AddModalRank(ranks, "OldRank", OldBadgeSize, Theme.TileName.Minor());
        ranks.AddIcon("Next", Theme.SmallButtonHeight).Tinted(Theme.Red);
        RankDisplay newRank = AddModalRank(ranks, "NewRank", NewBadgeSize, Theme.ItemName);
        modal.SceneObject.AddComponent(new Animator(new AnimationClip("LevelUp", CardRevealInS, time =>
            newRank.Graphic.Transform.LocalScale = new Vector3(Easing.Overshoot.Apply(time)))));

        return row.SceneObject.AddComponent(new RankProgress
        {
            Rank = rank,
            LevelBar = ledger.AddBar("LevelBar", LedgerWidth, Theme.Gap),
            LevelUpModal = modal.SceneObject,
            ModalOldRank = oldRank,
            ModalNewRank = newRank,
            ModalPeriod = ModalInS,
        });
    }

    private static RankDisplay AddModalRank(RectTransform row, string id, float badgeSize, TextStyle style)
    {
        RectTransform column = row.AddColumn(id, gap: 0, Anchor.Top);
        return new RankDisplay(column.AddImage("Badge").Sized(badgeSize, badgeSize), column.AddText($"{id}Text", style with { Wraps = false }));
    }
}
