using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.LevelsScreen;
using Ironwake.UI.ScreensScene.PostBattleScreen;

namespace Ironwake.Content.Layouts.Screens.Results;

/// <summary>The morning after a victory or the night of a defeat, with the drones' report and the loot.</summary>
internal static class PostBattleLayout
{
    private const float HeadlineY = 128;
    private const float MessageWidth = 640;
    private const float CaptainX = 240;
    private const float CaptainHeight = 480;
    private const float DroneRoundInS = 2.6f;
    private const float DroneBob = 8;

    private static readonly Vector2 DroneSize = new(154, 100);
    private static readonly Vector2 DronePlace = new(-196, -16);
    private static readonly Vector2 TailSize = new(40, 40);

    public static PostBattleScreenController Build(SceneComponent parent)
    {
        ScreenFrame frame = new(parent, "PostBattleScreen");
        RectTransform headline = frame.Sheet.AddColumn("Headline", gap: 0, Anchor.TopLeft)
            .Pin(Anchor.TopLeft, new Vector2(Theme.SideMargin, -HeadlineY)).Arriving();
        Label title = headline.AddText("Title", Theme.Logo);
        RectTransform subtitle = headline.AddRow("Subtitle");
        Image symbol = subtitle.AddImage("DifficultySymbol").Sized(Theme.StatRowHeight, Theme.StatRowHeight).Tinted(Theme.Red);
        Label levelName = subtitle.AddText("LevelName", Theme.Title with { Wraps = false }).Hidden();
        LootLayout loot = new(frame);

        return frame.Attach(new PostBattleScreenController
        {
            Background = frame.Scenery.SceneObject.AddComponent(new PostBattleBackgroundController
            {
                Victory = AddVictory(frame), Defeat = AddDefeat(frame),
            }),
            Title = title,
            LevelName = levelName.SceneObject.AddComponent(new LevelNameController { LevelName = levelName }),
            CompletedDifficultySymbol = symbol.SceneObject.AddComponent(new LevelStatsController { DifficultyCompletedImage = symbol }),
            UnlockedItemSection = loot.Section,
            MiddleItemDetailsGroup = loot.Middle,
            LeftItemDetailsGroup = loot.Left,
            RightItemDetailsGroup = loot.Right,
            DefeatMessage = AddReport(frame, "DefeatMessage", "UI/PostBattleScreen/DefeatMessage").Bubble.SceneObject,
            VictoryNoLootMessage = AddReport(frame, "VictoryNoLootMessage", "UI/PostBattleScreen/VictoryMessage").Bubble.SceneObject,
            AppraisalSection = AddAppraisal(frame),
            AppraisalButtonsPanel = AddAppraisalButtons(frame),
            DecreaseDifficultySection = AddSuggestion(frame),
            PostTutorialButtonsPanel = AddButtons(frame, "PostTutorialButtons", buttons => new PostTutorialButtonsPanel
            {
                HomeButton = buttons.AddHome(new CanvasGroupButton()), NextButton = AddNext(buttons, new CanvasGroupButton()),
            }),
            PostSkirmishButtonsPanel = AddButtons(frame, "PostSkirmishButtons", buttons => new PostSkirmishButtonsPanel
            {
                HomeButton = buttons.AddHome(new CanvasGroupButton()), LoadoutButton = AddLoadout(buttons), RetryButton = AddRetry(buttons),
            }),
            PostBattleButtonsPanel = AddButtons(frame, "PostBattleButtons", buttons => new PostBattleButtonsPanel
            {
                HomeButton = buttons.AddHome(new CanvasGroupButton()),
                LoadoutButton = AddLoadout(buttons),
                NextButton = AddNext(buttons, new ButtonController()),
                RetryButton = AddRetry(buttons),
                ClockedGameButton = buttons.AddPrimary(new ButtonController(), "ClockedGameButton", "UI/PostBattleScreen/ClockedGame", "Trophy"),
            }),
        });
    }

    private static SceneObject AddVictory(ScreenFrame screen)
    {
        ScreenFrame frame = new(screen.Scenery, "Victory");
        Place place = frame.AddPlace(Skies.Morning, new PlaceView { Horizon = 0.76f, Light = (60, 660, 380), Skyline = "Sydney" });
        frame.Attach(new PlayerHullPicture(place.AddHull(null, x: 20, length: 760, isArmed: true)));
        return AddCaptain(frame, "happy");
    }

    private static SceneObject AddDefeat(ScreenFrame screen)
    {
        ScreenFrame frame = new(screen.Scenery, "Defeat");
        Place place = frame.AddPlace(Skies.Midnight, new PlaceView { Horizon = 0.76f, Light = (190, 600, 360) });
        frame.Attach(new PlayerHullPicture(place.AddHull(null, x: 0, length: 940, on: place.AddProp().Move(220, altitude: -24, tilt: 16))));
        place.AddSmoke(x: 30, altitude: 30, height: 520);
        place.AddSmoke(x: 480, altitude: 130, height: 340);
        return AddCaptain(frame, "angry");
    }

    private static SceneObject AddCaptain(ScreenFrame frame, string mood)
    {
        frame.AddPier();
        frame.AddCaptainStand("Captain", CaptainX, CaptainHeight).AddComponent(new CaptainFigure(captain: null, mood));
        return frame.Root.Hidden().SceneObject;
    }

    /// <summary>A drone that hovers beside what it says. It is hidden at first.</summary>
    private static (Image Bubble, Label Text) AddReport(ScreenFrame frame, string id, TextKey? key)
    {
        Image bubble = frame.Content.AddColumnPanel(id, Theme.CardGap).Pin(Anchor.TopRight, Vector2.Zero, new Vector2(MessageWidth, 0)).Hidden().Arriving();
        bubble.AddIcon("BubbleTail").Tinted(Theme.Panel).Floating().Pin(Anchor.TopLeft, -TailSize, TailSize);
        RectTransform drone = bubble.AddImage("Drone", Pictures.Find("Places/Drone")).Floating().Pin(Anchor.TopLeft, DronePlace, DroneSize).RectTransform;
        drone.SceneObject.AddComponent(new Ornament(DroneRoundInS, time =>
            drone.AnchoredPosition = DronePlace + new Vector2(0, DroneBob * MathF.Sin(time * MathF.Tau))));
        RectTransform words = bubble.AddColumn("Words", Theme.SmallGap);
        words.AddText("Speaker", "UI/PostBattleScreen/Drones", Theme.Caption.Minor());
        return (bubble, words.AddText($"{id}Text", key, Theme.Speech));
    }

    private static AppraisalSectionController AddAppraisal(ScreenFrame frame)
    {
        (Image bubble, Label text) = AddReport(frame, "Appraisal", key: null);
        return bubble.SceneObject.AddComponent(new AppraisalSectionController
        {
            AppraisalDroneText = text,
            LootButton = bubble.AddPrimaryButton(new CanvasGroupButton(), "LootButton", "UI/PostBattleScreen/Loot", "Shop")
                .Sized(MessageWidth - 2 * Theme.PanelPadding, Theme.ButtonHeight),
        });
    }

    private static DecreaseDifficultySuggestionController AddSuggestion(ScreenFrame frame)
    {
        Image bubble = AddReport(frame, "DecreaseDifficulty", "UI/PostBattleScreen/DecreaseDifficulty").Bubble;
        RectTransform answers = bubble.AddRow("Answers", alignment: Anchor.Right);
        return bubble.SceneObject.AddComponent(new DecreaseDifficultySuggestionController
        {
            NoButton = answers.AddPanelButton(new CanvasGroupButton(), "NoButton", "UI/PostBattleScreen/KeepDifficulty"),
            YesButton = answers.AddPanelButton(new CanvasGroupButton(), "YesButton", "UI/PostBattleScreen/EaseDifficulty", isPrimary: true),
        });
    }

    private static AppraisalButtonsPanel AddAppraisalButtons(ScreenFrame frame)
    {
        RectTransform grid = frame.Content.AddRect("AppraisalButtons").AsGrid(new Vector2(Theme.SmallButtonHeight), Theme.SmallGap).Hidden()
            .Pin(Anchor.BottomRight, Vector2.Zero, new Vector2(MessageWidth, MessageWidth * 2 / 3));
        return grid.SceneObject.AddComponent(new AppraisalButtonsPanel { AddButton = AddButton });

        AppraisalDroneTextButton AddButton()
        {
            ButtonFace face = grid.AddButtonFace("AppraisalButton", ButtonLooks.Secondary, new Vector2(Theme.SmallButtonHeight));
            Label number = face.AddText("LevelNum", Theme.Value);
            face.AddFace(number);
            return face.SceneObject.AddComponent(new AppraisalDroneTextButton { LevelNumText = number });
        }
    }

    /// <summary>Each set of buttons has a frame of its own, hidden at first.</summary>
    private static T AddButtons<T>(ScreenFrame screen, string id, Func<ScreenFrame, T> fill) where T : ButtonsPanel
    {
        ScreenFrame frame = new(screen.Root, id);
        return frame.Attach(fill(frame)).Hidden();
    }

    private static T AddNext<T>(ScreenFrame frame, T button) where T : ClickableTogglable =>
        frame.AddPrimary(button, "NextButton", "UI/PostBattleScreen/NextLevel", "Play");

    private static CanvasGroupButton AddRetry(ScreenFrame frame) =>
        frame.AddPrimary(new CanvasGroupButton(), "RetryButton", "UI/PostBattleScreen/Retry", "Retry");

    private static CanvasGroupButton AddLoadout(ScreenFrame frame) =>
        frame.ActionsRight.AddSecondaryButton(new CanvasGroupButton(), "LoadoutButton", "UI/BattleHub/Loadout", "Offence");
}
