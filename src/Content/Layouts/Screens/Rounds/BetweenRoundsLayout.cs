using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Rounds;

/// <summary>The scene between two Gauntlet rounds: three screens at dusk, and above them the purse and the ways out.</summary>
internal static class BetweenRoundsLayout
{
    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("Interstitial");
        ScreenFrame above = new(canvas, "Run");
        above.Attach(new Canvas { SortingOrder = 1 });

        Image plate = above.HeaderRight.AddPanel("RoundPlate").AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0))
            .Fitted().Sized(0, Theme.SmallButtonHeight);
        plate.AddText("Label", "UI/Rounds/Round", Theme.Caption.Minor());
        Label round = plate.AddText("Round", Theme.Value with { Wraps = false });
        PlayerStrip player = new(above.HeaderRight);
        Wallet wallet = above.AddWallet();
        CanvasGroupButton start = above.AddPrimary(new CanvasGroupButton(), "ContinueButton", "UI/Rounds/Continue", "Play").Hidden();

        PerkLayout perks = new(canvas);
        CardShopLayout shop = new(canvas);
        SortLayout sort = new(canvas, start);
        scene.Create(nameof(GauntletInterstitialSceneGod)).AddComponent(new GauntletInterstitialSceneGod
        {
            PerkScreen = perks.Screen,
            ShopScreen = shop.Screen,
            SortScreen = sort.Screen,
            GateScenery = canvas.AddPlace("OpenSea", Skies.Dusk, new PlaceView()).Hidden().SceneObject,
            ContinueButton = start,
            SaveAndQuitButton = above.Actions.AddSecondaryButton(
                new CanvasGroupButton(), "SaveAndQuitButton", "UI/Rounds/SaveAndQuit", "Save").Hidden(),
            RoundLabel = round,
            CoinsLabel = wallet.Coins,
            CreditsLabel = wallet.Credits,
            PlayerInfoPanel = player.Root.SceneObject.AddComponent(new PlayerInfoPanelController
            {
                CaptainImage = player.Portrait,
                PlayerName = player.Name,
                RankImage = player.Rank,
            }),
            SneakyVendor = shop.Vendor,
            PlayerHulls = [perks.PlayerHull, shop.PlayerHull, sort.PlayerHull],
            BossHulls = [perks.BossHull, sort.BossHull],
        });
    }

    /// <summary>A hidden screen with the Gauntlet's sign before its title.</summary>
    public static ScreenFrame AddScreen(SceneComponent parent, string id, TextKey title, string icon)
    {
        ScreenFrame frame = new(parent, id);
        frame.Root.Hidden();
        frame.HeaderLeft.AddRect("Sign").Sized(Theme.SmallButtonHeight, Theme.SmallButtonHeight).AddIcon(icon, Theme.StatRowHeight);
        frame.AddTitle(title);
        return frame;
    }

    /// <summary>A button with a price after its word. Returns the price's label too.</summary>
    public static (CanvasGroupButton Button, Label Price) WithPrice(this CanvasGroupButton button)
    {
        Label price = button.AddText("Price", Theme.Value with { Wraps = false });
        button.SceneObject.GetRequiredComponent<ButtonFace>().AddFace(price);
        return (button, price);
    }
}
