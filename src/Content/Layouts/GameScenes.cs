using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Seascape;
using Ironwake.Engine;

namespace Ironwake.Content.Layouts;

/// <summary>Every scene by its name.</summary>
public static class GameScenes
{
    /// <summary>The scene with which the game starts.</summary>
    public const string First = SeascapeScene.Name;

    public static void Register(SceneDirector scenes)
    {
        scenes.Register(SeascapeScene.Name, scene => SeascapeScene.Build(scene, Skies.Sunrise));
        foreach (Sky sky in Skies.All)
            scenes.Register(SeascapeScene.NameUnder(sky), scene => SeascapeScene.Build(scene, sky));
    }
}
