using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The entry scene. Nothing of it is seen but a dark cover, and later the message box that all scenes share.</summary>
internal static class LandingLayout
{
    public static void Build(Scene scene)
    {
        Canvas canvas = scene.AddCanvas(nameof(LandingSceneGod));
        canvas.SceneObject.AddComponent(new LandingSceneGod
        {
            LandingCanvas = canvas.AddImage("Cover").Stretch().Tinted(Theme.Silhouette).SceneObject,
            MessageBox = canvas.AddMessageBox("SharedMessageBox"),
        });
    }
}
