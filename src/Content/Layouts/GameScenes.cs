using Ironwake.Content.Layouts.Battle;
using Ironwake.Engine;
using Ironwake.UI.Loading;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts;

/// <summary>Every scene by its name.</summary>
public static class GameScenes
{
    /// <summary>The scene with which the game starts.</summary>
    public const string First = SceneNames.BATTLE_SCENE;

    public static void Register(SceneDirector scenes)
    {
        scenes.Register(SceneNames.LOADING_SCENE, scene => scene.Create("LoadingScreen").AddComponent<LoadingScreenController>());
        scenes.Register(SceneNames.BATTLE_SCENE, BattleLayout.Build);

        // PENDING(issue 16): each of these is a stand-in until its scene is built.
        scenes.Register(SceneNames.SCREENS_SCENE, PendingScene.Build);

        scenes.Register(SceneNames.DESTRUCTION_SCENE, PendingScene.Build);

        scenes.Register(SceneNames.STAGE_INTERSTITIAL_SCENE, PendingScene.Build);
    }
}
