using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts;

/// <summary>Two cruisers at anchor.</summary>
public static class SeascapeScene
{
    public const string Name = "Seascape";

    public static void Build(Scene scene)
    {
        SceneObject camera = new("Camera") { Tag = Camera.MainTag };
        camera.AddComponent<Camera>();
        scene.Add(camera);
    }
}
