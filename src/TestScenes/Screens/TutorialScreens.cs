/*
 * Plays the real tutorial until it reaches a wanted step, so that each screen shows that step as a
 * player would meet it. A Lesson pairs a name with a condition; PlayUntilAsync opens the tutorial
 * battle and, frame by frame, checks the condition and otherwise lets DoAsTold make the next
 * click. The hint screen skips all this and damages the player's cruiser in a campaign battle.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;
using Ironwake.Scenes.Test.Screens.Gallery;
using Ironwake.Tutorial;
using Ironwake.UI;
using Ironwake.UI.BattleScene;
using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Informator;
using Ironwake.UI.BattleScene.MainMenu;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The tutorial at some of its steps, and a hint in a real battle.</summary>
internal sealed class TutorialScreens : ScreenFamily
{
    private const float SpeedOnTheWay = 4;

    /// <summary>
    /// Handed to Screen with each lesson, but not with the hint, which runs without the tutorial.
    /// </summary>
    private const string CoveredByTheMask = "is covered by Tutorial/";

    public override IEnumerable<TestScene> Describe() =>
    [
        Lesson("Start", tutorial => tutorial.TutorialManager.Highlighted is ICruiser),
        Lesson("Menu", tutorial => tutorial.TutorialManager.Highlighted is MainMenuButtonController),
        Lesson("Trying", tutorial => tutorial.ExplanationPanel.DoneButton.Enabled),
        Lesson("Building", tutorial => tutorial.TutorialManager.Highlighted is BuildableButtonController),
        Lesson("Slot", tutorial => tutorial.TutorialManager.Highlighted is Slot),
        Lesson("Boat", tutorial => tutorial.TutorialManager.Highlighted is IUnit),
        Lesson("Gun", tutorial => tutorial.TutorialManager.Highlighted is IBuilding),
        Lesson("Bomber", _ => BattleSceneGod.Instance!.AICruiser.UnitMonitor.AliveUnits.Any(unit => unit is BomberController { BuildableState: BuildableState.Completed })),
        Lesson("Focus", tutorial => tutorial.TutorialManager.Highlighted is ToggleDroneButtonController),
        Lesson("Speed", tutorial => tutorial.TutorialManager.Highlighted is SpeedPanelController),
        Screen("Tutorial/Hint", async stage =>
        {
            // The mode must be set before the battle opens, as the battle is started under it.
            ApplicationModel.Mode = GameMode.Campaign;
            BattleSceneGod god = await stage.OpenBattleAsync();
            god.PlayerCruiser.TakeDamage(1, god.AICruiser);
        }),
    ];

    private static TestScene Lesson(string name, Func<TutorialInitialiser, bool> isReached) =>
        Screen($"Tutorial/{name}", stage => PlayUntilAsync(stage, isReached), CoveredByTheMask);

    /// <summary>
    /// The condition is tested before each click, so the loop stops with the wanted step still on
    /// show and does not click it away.
    /// </summary>
    private static async Task PlayUntilAsync(GalleryStage stage, Func<TutorialInitialiser, bool> isReached)
    {
        BattleSceneGod god = await stage.OpenBattleAsync(isTutorial: true);
        while (!isReached(god.TutorialInitialiser))
        {
            // Set again in each frame, so that a change of speed made by the game on the way does
            // not last.
            TimeIW.Instance.TimeScale = SpeedOnTheWay;
            DoAsTold(god);
            await stage.NextFrameAsync();
        }

        // The way there is sped up, but the step itself is shown at normal speed.
        TimeIW.Instance.TimeScale = 1;
    }

    /// <summary>
    /// Makes at most one click per frame, in a fixed order: an open menu is closed first, then a
    /// button of the explanation is pressed, and only without such a button is the highlighted
    /// thing clicked.
    /// </summary>
    private static void DoAsTold(BattleSceneGod god)
    {
        ExplanationPanel panel = god.TutorialInitialiser.ExplanationPanel;
        // A sliding panel holds back only the click on the highlighted thing, whose place may
        // still be changing; the next frame tries again.
        bool isSliding = god.Hud.RightPanel.InformatorPanel.State.Value == PanelState.Sliding
            || god.Hud.LeftPanel.BuildMenu.SelectorPanel.State.Value == PanelState.Sliding;
        if (god.Hud.RightPanel.MainMenuManager is { IsShown: true } menu)
            menu.DismissMenu();
        else if (panel.HasButton)
            PointerRouter.Click((panel.OkButton.Enabled ? panel.OkButton : panel.DoneButton).SceneObject);
        else if (god.TutorialInitialiser.TutorialManager.Highlighted is SceneComponent pointedAt && !isSliding)
            PointerRouter.Click(pointedAt.SceneObject);
    }
}
