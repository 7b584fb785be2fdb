using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Shop;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The choice of the opening hand: the deck, below the two cruisers as they close in.</summary>
internal sealed class SortLayout
{
    /// <summary>The sea begins above the deck.</summary>
    public static readonly PlaceView View = new() { Horizon = 0.37f, Light = (-200, 330, 260) };

    public SortLayout(SceneComponent parent, CanvasGroupButton nextButton)
    {
        ScreenFrame frame = BetweenRoundsLayout.AddScreen(parent, "SortScreen", "UI/Rounds/OpeningHand", "Chevrons2");
        Place place = frame.AddPlace(Skies.Dusk, View);
        PlayerHull = place.AddHull(null, x: -590, length: 560, isArmed: true);
        BossHull = place.AddHull(null, x: 170, length: 380, facesLeft: true);

        GauntletInterstitialCardStrip deck = CardLayouts.AddDeck(frame.Main, hasTickBoxes: true);
        Image tracker = frame.Main.AddPanel("LimitTracker").AsRow(Theme.SmallGap, new Edges(Theme.CardPadding, 0))
            .Fitted().Sized(0, Theme.StatRowHeight)
            .Pin(Anchor.BottomLeft, new Vector2(0, deck.SceneObject.RectTransform!.Height + ShopTiles.SmallGap));
        tracker.AddText("Label", "UI/Rounds/InHand", Theme.Caption.Minor());
        Label count = tracker.AddText("SelectedText", Theme.Value);
        tracker.AddText("Of", "UI/Rounds/OutOf", Theme.Value);

        (RectTransform panels, RectTransform buttons) = CardLayouts.AddSidePanel(frame.Side);
        ButtonFace select = AddSmallButton(buttons, "SelectButton");
        ButtonFace sell = AddSmallButton(buttons, "SellButton");
        AddWord(sell, "Caption", "UI/Rounds/Sell");
        (CanvasGroupButton sellButton, Label price) = sell.SceneObject.AddComponent(new CanvasGroupButton()).WithPrice();

        Screen = frame.Attach(new GauntletSortScreenController
        {
            CardStrip = deck,
            Informator = CardLayouts.AddInformator(panels),
            SelectButton = select.SceneObject.AddComponent(new CanvasGroupButton()),
            SelectText = AddWord(select, "SelectText", "UI/Rounds/Select"),
            DeselectText = AddWord(select, "DeselectText", "UI/Rounds/Deselect"),
            OpeningCountText = count,
            OpeningLimitText = tracker.AddText("AllowedLimit", Theme.Value),
            SellButton = sellButton,
            SellPriceLabel = price,
            NextButton = nextButton,
        });
    }

    public GauntletSortScreenController Screen { get; }

    public IHullPicture PlayerHull { get; }

    public IHullPicture BossHull { get; }

    private static ButtonFace AddSmallButton(RectTransform row, string id) =>
        row.AddButtonFace(id, ButtonLooks.OnPanel, new Vector2(0, Theme.SmallButtonHeight)).AsRow(Theme.SmallGap, alignment: Anchor.Centre).Growing();

    private static SceneObject AddWord(ButtonFace button, string id, TextKey key)
    {
        Label word = button.AddText(id, key, Theme.Heading with { Wraps = false });
        button.AddFace(word);
        return word.SceneObject;
    }
}
