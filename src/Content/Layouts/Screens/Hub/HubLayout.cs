using System.Numerics;
using Ironwake.Content.Layouts.Screens.Online;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>The battle hub: the player's captain on a quay at midnight, a card for each kind of battle, and the tabs.</summary>
internal static class HubLayout
{
    /// <summary>The width of the cards and of what takes their place; the captain has the rest.</summary>
    public static readonly float PanelWidth = PictureCard.HeroSize.X;

    public static BattleHubScreensController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "HubScreen");
        QuayScenery quay = new(frame);
        CanvasGroupButton home = frame.AddHome(new CanvasGroupButton());
        frame.AddTitle("UI/BattleHub/Title");

        RectTransform cards = AddPanelArea(frame.Content, "BattlePanel").AsColumn(Theme.CardGap);
        CampaignCard campaign = new(cards);
        BattleCards battles = new(cards);

        ArenaLayout arenas = new(frame.Content);

        CanvasGroupButton leaderboardTab;
        return frame.Attach(new BattleHubScreensController
        {
            HomeButton = home,
            BattleHubButton = Tab("BattleTab", "UI/BattleHub/Battle", "Anchor"),
            LoadoutButton = Tab("LoadoutTab", "UI/BattleHub/Loadout", "Offence"),
            ShopButton = Tab("ShopTab", "UI/BattleHub/Shop", "Shop"),
            LeaderboardButton = leaderboardTab = Tab("LeaderboardTab", "UI/BattleHub/Leaderboard", "Leaderboard"),
            ProfileButton = Tab("ProfileTab", "UI/BattleHub/Profile", "Profile"),
            DiscordButton = frame.Actions.AddQuietButton(new CanvasGroupButton(), "CommunityButton", "UI/BattleHub/Community", "Chat"),
            ArenaBackButton = arenas.BackButton,
            BattlePanel = cards.SceneObject.AddComponent<ScreenController>(),
            LeaderboardPanel = LeaderboardLayout.Build(frame.Content),
            ArenaSelectPanel = arenas.Screen,
            CoinBattleController = frame.Attach(new CoinBattleScreenController()),
            PlayerInfoPanel = AddPlayerInfo(parent),
            Captain = quay.Captain,
            Ranker = quay.Ranker,
            ContinueButton = campaign.Button,
            ContinueCard = campaign.Card,
            LevelsButton = battles.Levels,
            SkirmishButton = battles.Skirmish,
            GauntletButton = battles.Gauntlet,
            GauntletPrompt = AddGauntletPrompt(frame.Root),
            BattleButton = battles.Online,
            PrivateMatchButton = battles.PrivateMatch,
            CoinBattleButton = battles.CoinBattle,
            TitleOfBattleButton = battles.OnlineTitle,
            OfflinePlayOnly = battles.AddOnlineNotice("OfflinePlayOnly", "OfflineOnlySubtitle"),
            UntrustedServer = battles.AddOnlineNotice("UntrustedServer", "UI/BattleHub/Untrusted"),
            ServerStatusPanel = battles.AddOnlineNotice("ServerStatusPanel", "UI/BattleHub/ServerDown"),
            UpdateForPVP = battles.AddOnlineNotice("UpdateForPVP", "UI/BattleHub/UpdateRequired"),
            LoadingSpinners = [AddSpinner(battles.Online), AddSpinner(leaderboardTab)],
        });

        CanvasGroupButton Tab(string id, TextKey key, string icon) =>
            frame.Actions.AddTabButton(new CanvasGroupButton(), id, key, icon, Buttons.NarrowTabWidth).Growing();
    }

    /// <summary>The room to the right of the captain.</summary>
    public static RectTransform AddPanelArea(RectTransform content, string id) =>
        content.AddRect(id).Stretch(new Edges(content.Width - PanelWidth, 0, 0, 0)).Arriving();

    private static GauntletResumePrompt AddGauntletPrompt(RectTransform parent)
    {
        Dialog dialog = new(parent.AddDialogCanvas("GauntletPromptCanvas"), "GauntletPrompt");
        dialog.AddTitle("UI/BattleHub/Gauntlet");
        GauntletResumePrompt prompt = dialog.Root.AddComponent(new GauntletResumePrompt
        {
            CloseButton = dialog.AddClose(new CanvasGroupButton()),
            Summary = dialog.Body.AddText("Summary", Theme.Speech),
            NewRunButton = dialog.Actions.AddPanelButton(new CanvasGroupButton(), "NewRunButton", "UI/BattleHub/GauntletPrompt/NewRun", "Retry"),
            ResumeButton = dialog.Actions.AddPanelButton(
                new CanvasGroupButton(), "ResumeRunButton", "UI/BattleHub/GauntletPrompt/Resume", "Play", isPrimary: true),
        });
        dialog.Body.AddText("Warning", "UI/BattleHub/GauntletPrompt/Warning", Theme.Body.Minor());
        return prompt;
    }

    private static SceneObject AddSpinner(CanvasGroupButton button) =>
        button.AddSpinner("LoadingSpinner", Theme.TinyIconSize).Floating().Pin(Anchor.TopRight, new Vector2(-Theme.SmallGap)).SceneObject;

    /// <summary>On a canvas of its own, so that it lies over whichever screen shows it.</summary>
    private static PlayerInfoPanelController AddPlayerInfo(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "PlayerInfoPanel");
        frame.Attach(new Canvas { SortingOrder = 1 });
        PlayerStrip player = new(frame.HeaderRight);
        Wallet wallet = frame.AddWallet();
        return frame.Attach(new PlayerInfoPanelController
        {
            CaptainImage = player.Portrait, PlayerName = player.Name, RankImage = player.Rank, Coins = wallet.Coins, Credits = wallet.Credits,
        });
    }
}
