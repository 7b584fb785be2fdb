using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Screens.Shop;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The shop between two rounds: a smuggler has come alongside in his skiff.</summary>
internal sealed class CardShopLayout
{
    public CardShopLayout(SceneComponent parent)
    {
        ScreenFrame frame = BetweenRoundsLayout.AddScreen(parent, "CardShopScreen", "UI/Rounds/Shop", "Shop");
        PlayerHull = frame.AddPlace(Skies.Dusk, new PlaceView { Horizon = 0.575f, Light = (40, 500, 380), Skyline = "Wreckyards" })
            .AddHull(null, x: 30, length: 680, isArmed: true);
        Vendor = Market.AddVendor(frame, "Skiff", "Smuggler");

        (RectTransform panels, RectTransform buttons) = CardLayouts.AddSidePanel(frame.Side);
        (CanvasGroupButton buy, Label price) = buttons
            .AddPanelButton(new CanvasGroupButton(), "BuyButton", "UI/Shop/Buy", "Shop", isPrimary: true).Growing().WithPrice();
        Screen = frame.Attach(new GauntletCardShopScreenController
        {
            Counter = frame.Sheet.SceneObject,
            CardStrip = CardLayouts.AddOffers(frame.Main),
            Informator = CardLayouts.AddInformator(panels),
            HullDetails = CardLayouts.AddHullDetails(panels),
            BuyButton = buy,
            BuyPriceLabel = price,
            NextButton = frame.ActionsRight.AddSecondaryButton(new CanvasGroupButton(), "NextButton", "UI/Rounds/Next", "Play"),
        });
    }

    public GauntletCardShopScreenController Screen { get; }

    public Animator Vendor { get; }

    public IHullPicture PlayerHull { get; }
}
