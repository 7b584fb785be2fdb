/*
 * Builds one screen for each entry of the stage starts and several for each film. A stage is
 * chosen through the shared game model before its scene loads; a film is loaded first and then
 * moved to a moment.
 */
using Ironwake.Data;
using Ironwake.Engine.Animation;
using Ironwake.Scenes.Test.Screens.Gallery;

namespace Ironwake.Scenes.Test.Screens;

/// <summary>The ten stages, and the cutscenes and credits from their start and from later moments.</summary>
internal sealed class StoryScreens : ScreenFamily
{
    public override IEnumerable<TestScene> Describe() =>
    [
        .. LevelStages.STAGE_STARTS.Select((levelsBefore, i) => Screen($"Story/Stage{i + 1:00}", stage =>
        {
            // The entry counts the levels before the stage, so an entry of 3 selects level 4.
            DataProvider.GameModel.SelectedLevel = levelsBefore + 1;
            return stage.LoadAsync(SceneNames.STAGE_INTERSTITIAL_SCENE);
        })),
        .. Film("Derivoza", SceneNames.CUTSCENE_SCENE, 0.48f, 0.9f),
        .. Film("End", SceneNames.END_CUTSCENE_SCENE, 0.3f, 0.73f),
        .. Film("Credits", SceneNames.CREDITS_SCENE, 0.4f, 0.65f),
    ];

    /// <param name="moments">As shares of the film's length.</param>
    private static IEnumerable<TestScene> Film(string name, string sceneName, params float[] moments) =>
        moments.Prepend(0).Select((moment, i) => Screen($"Story/{name}/{i + 1}", async stage =>
        {
            await stage.LoadAsync(sceneName);
            // Film puts 0 before the given moments, so "Derivoza" yields screens 1, 2 and 3 at 0,
            // 0.48 and 0.9.
            GameHost.Current.Scenes.Active.Find<Animator>()!.NormalisedTime = moment;
        }));
}
