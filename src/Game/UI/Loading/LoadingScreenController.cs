using Ironwake.Engine;

namespace Ironwake.UI.Loading;

/// <summary>The screen that covers the change from one scene to the next.</summary>
public sealed class LoadingScreenController : SceneComponent
{
    /// <summary>The loading screen, from its first frame until it is destroyed.</summary>
    public static LoadingScreenController? Instance { get => field.Exists() ? field : null; private set; }

    public void Destroy() => SceneObject.Destroy();

    /// <summary>The screen keeps no log of its own.</summary>
    public void LogToScreen(string line) { }

    protected override void OnFirstFrame() => Instance = this;
}
