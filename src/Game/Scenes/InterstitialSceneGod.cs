/*
 * Shows the story screen that matches the selected level and decides where the player goes
 * afterwards. Begin switches the screens on or off and wires the button to the inherited Done;
 * Leave picks the end cutscene, the menus that are already there, or a fresh load of them.
 */
using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.UI.Sound;
using Ironwake.Utils;

namespace Ironwake.Scenes;

/// <summary>Tells the story of a stage of the campaign: over the menus before its first level, or alone after the finale.</summary>
public sealed class InterstitialSceneGod : PassingSceneGod
{
    public required CanvasGroupButton NextButton { get; init; }

    /// <summary>One for each stage, in their order.</summary>
    public required IReadOnlyList<SceneObject> Screens { get; init; }

    /// <summary>
    /// Both parts must match: selecting that level without having just won it gives false, as does
    /// a missing battle result.
    /// </summary>
    private static bool ShouldContinueToEndCutscene => Game is
    {
        SelectedLevel: LevelStages.DONE_INTERSTITIAL_LEVEL,
        LastBattleResult: { LevelNum: LevelStages.DONE_INTERSTITIAL_LEVEL, WasVictory: true },
    };

    protected override void Begin()
    {
        LandingSceneGod.MusicPlayer?.PlayCutsceneMusic().Forget("The story's music");
        // Zip pairs by position and stops at the shorter list. With 7 levels before a stage, its
        // screen shows for level 8.
        foreach ((SceneObject screen, int levelsBefore) in Screens.Zip(LevelStages.STAGE_STARTS))
            screen.IsActive = Game.SelectedLevel == levelsBefore + 1;

        NextButton.Initialise(InterfaceSounds.Of(this), Done);
    }

    protected override void Leave()
    {
        if (ShouldContinueToEndCutscene)
        {
            SceneNavigator.GoToScene(SceneNames.END_CUTSCENE_SCENE, stopMusic: true);
        }
        else if (ScreensSceneGod.Instance is { } menus)
        {
            menus.GoStraightToTrashScreen(Game.SelectedLevel);
            ScreensSceneGod.CloseStory();
        }
        else
        {
            GoToMenus("InterstitialSceneGod.Done", stopMusic: true);
        }
    }
}
