using System.Numerics;
using Ironwake.Content.Layouts.Screens.Hub;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.HomeScreen;

namespace Ironwake.Content.Layouts.Screens.Home;

/// <summary>The home screen: the game's name over the player's captain, rank and cruiser, and one of two sets of buttons.</summary>
internal static class HomeLayout
{
    private const float LogoY = 132;

    /// <summary>Beside the pier.</summary>
    private const float RankX = 560;

    public static HomeScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "HomeScreen");
        HarbourScenery.AddTo(frame);
        frame.Sheet.AddLogo().Pin(Anchor.Top, new Vector2(0, -LogoY)).Arriving();
        return frame.Attach(new HomeScreenController
        {
            FirstTimeLayout = AddFirstTimeLayout(frame),
            DefaultLayout = AddDefaultLayout(frame),
            Ranker = QuayScenery.AddRankPlate(
                frame.Content.AddRect("BesideCaptain").Pin(Anchor.BottomLeft, new Vector2(RankX, 0), new Vector2(0, Theme.ButtonHeight))),
        });
    }

    private static HomeScreenLayout AddFirstTimeLayout(ScreenFrame screen)
    {
        ScreenFrame frame = new(screen.Root, "FirstTimeLayout");
        return frame.Attach(new HomeScreenLayout
        {
            Buttons =
            [
                .. AddHeader(frame),
                new(frame.AddPrimary(new CanvasGroupButton(), "PlayButton", "UI/HomeScreen/Play", "Play"), home => home.Play()),
            ],
        });
    }

    private static HomeScreenLayout AddDefaultLayout(ScreenFrame screen)
    {
        ScreenFrame frame = new(screen.Root, "DefaultLayout");
        HomeScreenLayout layout = frame.Attach(new HomeScreenLayout
        {
            Buttons =
            [
                .. AddHeader(frame),
                new(Secondary("BattleHubButton", "UI/BattleHub/Title", "Anchor"), home => home.StartBattleHub()),
                new(Secondary("LevelsButton", "LevelSelect", "Map"), home => home.GoToLevelsScreen()),
                new(Secondary("SkirmishButton", "SkirmishMode", "Target"), home => home.GoToSkirmishScreen()),
                new(Secondary("OnlineButton", "UI/HomeScreen/Online", "Globe"), home => home.GoToMultiplayScreen()),
                new(Secondary("LoadoutButton", "UI/BattleHub/Loadout", "Offence"), home => home.GoToLoadoutScreen()),
                new(frame.AddPrimary(new CanvasGroupButton(), "ContinueButton", "UI/HomeScreen/Continue", "Play"), home => home.Continue()),
            ],
        });
        frame.Actions.SceneObject.AddComponent(new CrowdedRow(frame.Main.Width));
        return layout;

        CanvasGroupButton Secondary(string id, TextKey key, string icon) => frame.Actions.AddSecondaryButton(new CanvasGroupButton(), id, key, icon);
    }

    private static HomeScreenButton[] AddHeader(ScreenFrame frame) =>
    [
        new(frame.HeaderLeft.AddIconButton(new CanvasGroupButton(), "QuitButton", "Power"), home => home.Quit()),
        new(Quiet(frame.HeaderLeft, "TutorialButton", "UI/HomeScreen/Tutorial", "Help"), home => home.StartTutorial()),
        new(Quiet(frame.HeaderRight, "CloudLoadButton", "UI/HomeScreen/CloudLoad", "CloudLoad"), home => home.OnCloudLoadButtonClicked()),
        new(Quiet(frame.HeaderRight, "NewsButton", "UI/HomeScreen/News", "News"), home => home.ShowNewsPanel()),
        new(frame.HeaderRight.AddIconButton(new CanvasGroupButton(), "SettingsButton", "Settings"), home => home.GoToSettingsScreen()),
    ];

    private static CanvasGroupButton Quiet(RectTransform row, string id, TextKey key, string icon) =>
        row.AddQuietButton(new CanvasGroupButton(), id, key, icon);
}
