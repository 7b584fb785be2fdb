using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Loading;

namespace Ironwake.Content.Layouts.Screens;

/// <summary>The loading screen.</summary>
internal static class LoadingLayout
{
    public static void Build(Scene scene)
    {
        ScreenFrame frame = new(scene.AddCanvas("Loading", Theme.DialogOrder - 1), "LoadingScreen");
        frame.Scenery.SceneObject.AddComponent(new Image { Colour = Theme.Silhouette });
        frame.Attach(new LoadingScreenController { LoadingText = frame.Sheet.AddText("LoadingText", Theme.Body).Pin(Anchor.Bottom, new Vector2(0, 48)) });
    }
}
