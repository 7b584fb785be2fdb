/*
 * Lists the interface test scenes. Each builds a canvas or clickable boxes on a stage, returns the
 * god that wires them up, and then alternates user actions with checks of what they changed.
 * Clicks are sent to the scene objects and not to their handlers, so the wiring is tested as well;
 * the sliding panel is driven through its god's methods instead.
 */
using Ironwake.Content.Layouts.Battle;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Physics;
using Ironwake.UI;

namespace Ironwake.Scenes.Test.UI;

internal sealed class InterfaceScenes() : SceneFamily("Interface")
{
    public override IEnumerable<TestScene> Describe() =>
    [
        Scene("ButtonsReceiveEvents", stage =>
            {
                RectTransform row = stage.Scene.AddCanvas("Canvas").AddRow("Buttons").Pin(Anchor.Centre);
                // The check below expects exactly three clicks, one for each name here, so the two
                // must change together.
                foreach (string icon in (string[])["Anchor", "Play", "Target"])
                    row.AddIconButton(new CanvasGroupButton(), icon, icon);
                return new ButtonsReceiveEventsTestGod();
            })
            .Then(god => god.SceneObject.Scene!.FindAll<CanvasGroupButton>().ForEach(button => PointerRouter.Click(button.SceneObject)))
            .After(0, "each has heard its click", god => god.NumOfClicks == 3),

        Scene("SlidingPanel", stage =>
            {
                Image panel = stage.Scene.AddCanvas("Canvas").AddPanel("Panel").Pin(Anchor.Bottom, new Vector2(0, -300), new Vector2(600, 300));
                return new SlidingPanelTestGod
                {
                    Panel = panel.SceneObject.AddComponent(new SlidingPanel { Settings = new SlidingPanelSettings { ShownPositionYDelta = 400 } }),
                };
            })
            .Then(god => god.Show())
            .Within(2, "it has slid in", god => god.Panel.State.Value == PanelState.Shown)
            .Then(god => god.Hide())
            .Within(2, "it has slid out", god => god.Panel.State.Value == PanelState.Hidden),

        Scene("StoryDialog", stage =>
            {
                stage.ShowsPanel = false;
                Canvas canvas = stage.Scene.AddCanvas("Canvas");
                // The god opens level 2, which the first check looks for. The space in " 2"
                // matters: without it, a title that ends in 12 would pass as well.
                return new StoryDialogTestGod { TrashScreen = TrashTalkLayout.Build(canvas), LevelButtonsPanel = AddLevelButtons(canvas) };
            })
            .After(0.5f, "the second level's captains talk", god => god.TrashScreen.Title.Text.EndsWith(" 2"))
            .Then(god => PointerRouter.Click(god.All<TrashScreenLevelButtonController>()[^1].SceneObject))
            .After(0.5f, "the last level's captains talk", god => god.TrashScreen.Title.Text.EndsWith($" {StaticData.NUM_OF_LEVELS}")),

        Scene("TargetIndicator", stage =>
            {
                // The scene clicks the button that Find returns and then expects the mark at x
                // -37, so the box at -37 has to stay the first.
                foreach ((float x, float y) in ((float, float)[])[(-37, 0), (-33, 1), (-20, 6)])
                {
                    SceneObject box = stage.AddBox("Target", x, y);
                    box.AddComponent(new BoxShape(Vector2.One));
                    box.AddComponent<TargetButton>();
                }

                return new TargetIndicatorTestGod { TargetIndicator = BattleLayout.AddTargetIndicator(stage.Root) };
            })
            .ThenClick(god => god.Find<TargetButton>())
            .After(1, "the box is marked", god => god.TargetIndicator is { IsRunning: true, Transform.Position.X: -37 })
            .Then(god => god.HideTargetIndicator())
            .After(0, "the mark has gone", god => !god.TargetIndicator.IsRunning),
    ];

    /// <summary>
    /// Adds one blank button per level. The numbers are given later, by
    /// LevelButtonsPanel.Initialise, from each button's place among the children, so the order of
    /// adding decides which level a button shows.
    /// </summary>
    private static LevelButtonsPanel AddLevelButtons(Canvas canvas)
    {
        Vector2 cell = new(56, 40);
        RectTransform grid = canvas.AddRect("LevelButtons").Pin(Anchor.Bottom, new Vector2(0, Theme.Gap), new Vector2(1280, 88)).AsGrid(cell, Theme.SmallGap);
        foreach (int _ in Enumerable.Range(0, StaticData.NUM_OF_LEVELS))
        {
            Button button = grid.AddButton("");
            // AddComponent returns the new controller, so its ChangeLevel can be subscribed to the
            // click in the same statement.
            button.Clicked += button.SceneObject.AddComponent(
                new TrashScreenLevelButtonController { LevelNumText = button.SceneObject.GetRequiredComponentInChildren<Label>() }).ChangeLevel;
        }

        // The panel must sit on the grid itself, because it looks for its buttons among the
        // children of its own object.
        return grid.SceneObject.AddComponent<LevelButtonsPanel>();
    }
}
