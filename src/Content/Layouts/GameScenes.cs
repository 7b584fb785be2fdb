using Ironwake.Engine;

namespace Ironwake.Content.Layouts;

/// <summary>Every scene by its name.</summary>
public static class GameScenes
{
    /// <summary>The scene with which the game starts.</summary>
    public const string First = SeascapeScene.Name;

    public static void Register(SceneDirector scenes)
    {
        scenes.Register(SeascapeScene.Name, SeascapeScene.Build);
        scenes.Register(ControlsScene.Name, ControlsScene.Build);
    }
}
