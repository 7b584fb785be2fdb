using Ironwake.Engine;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts;

// PENDING(issue 16): stands in for scenes that aren't built yet, and goes with the last of them.
internal sealed class PendingScene : SceneComponent
{
    public static void Build(Scene scene) => scene.Create("Pending").AddComponent<PendingScene>();

    protected override void OnFirstFrame() => SceneNavigator.SceneLoaded(SceneObject.Scene!.Name);
}
