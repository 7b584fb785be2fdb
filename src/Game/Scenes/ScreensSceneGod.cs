using Ironwake.Engine;

namespace Ironwake.Scenes;

// PENDING(issue 16): the whole class.
public sealed partial class ScreensSceneGod : SceneComponent
{
    public void GotoHubScreen() { }
}
