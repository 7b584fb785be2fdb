using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The entry scene. It looks like the loading screen that follows it, and holds the message box that all scenes share.</summary>
internal static class LandingLayout
{
    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas(nameof(LandingSceneGod));
        canvas.SceneObject.AddComponent(new LandingSceneGod
        {
            LandingCanvas = LoadingLayout.BuildCover(canvas),
            MessageBox = canvas.AddMessageBox("SharedMessageBox"),
        });
    }
}
