using Ironwake.Content.Layouts.Battle;
using Ironwake.Content.Layouts.Screens;
using Ironwake.Content.Layouts.Screens.Online;
using Ironwake.Content.Layouts.Screens.Results;
using Ironwake.Content.Layouts.Screens.Rounds;
using Ironwake.Content.Layouts.Screens.Story;
using Ironwake.Engine;
using Ironwake.Scenes.BattleScene.Sandbox;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts;

/// <summary>Every scene by its name.</summary>
public static class GameScenes
{
    /// <summary>The scene with which the game starts.</summary>
    public const string First = SceneNames.LANDING_SCENE;

    public static void Register(SceneDirector scenes)
    {
        scenes.Register(SceneNames.LANDING_SCENE, LandingLayout.Build);
        scenes.Register(SceneNames.LOADING_SCENE, LoadingLayout.Build);
        scenes.Register(SceneNames.SCREENS_SCENE, MenusLayout.Build);
        scenes.Register(SceneNames.BATTLE_SCENE, BattleLayout.Build);
        scenes.Register(DesignerSandbox.SceneName, SandboxLayout.Build);
        scenes.Register(SceneNames.PvP_BATTLE_SCENE, BattleLayout.BuildOnline);

        scenes.Register(SceneNames.GAUNTLET_INTERSTITIAL_SCENE, BetweenRoundsLayout.Build);
        scenes.Register(SceneNames.MAP_SCENE, OverlayLayouts.BuildMap);

        scenes.Register(SceneNames.LOADOUT_SCENE, OverlayLayouts.BuildLoadout);

        scenes.Register(SceneNames.PvP_INITIALIZE_SCENE, MatchmakingLayouts.BuildPublic);
        scenes.Register(SceneNames.PRIVATE_PVP_INITIALIZER_SCENE, MatchmakingLayouts.BuildPrivate);

        scenes.Register(SceneNames.DESTRUCTION_SCENE, DestructionLayout.Build);
        scenes.Register(SceneNames.PvP_DESTRUCTION_SCENE, DestructionLayout.BuildOnline);
        scenes.Register(SceneNames.STAGE_INTERSTITIAL_SCENE, InterstitialLayout.Build);
        scenes.Register(SceneNames.CUTSCENE_SCENE, DerivozaCutsceneLayout.Build);
        scenes.Register(SceneNames.END_CUTSCENE_SCENE, EndCutsceneLayout.Build);
        scenes.Register(SceneNames.CREDITS_SCENE, CreditsLayout.Build);
    }
}
