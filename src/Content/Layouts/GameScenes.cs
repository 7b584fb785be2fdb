using Ironwake.Content.Layouts.Battle;
using Ironwake.Engine;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts;

/// <summary>Every scene by its name.</summary>
public static class GameScenes
{
    /// <summary>The scene with which the game starts.</summary>
    public const string First = SceneNames.BATTLE_SCENE;

    public static void Register(SceneDirector scenes) => scenes.Register(SceneNames.BATTLE_SCENE, BattleLayout.Build);
}
