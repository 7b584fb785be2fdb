using Ironwake.Engine;

namespace Ironwake.UI.Loading;

/// <summary>The screen that covers the change from one scene to the next.</summary>
public sealed class LoadingScreenController : SceneComponent
{
    /// <summary>The loading screen, from its first frame on. It may have gone since.</summary>
    public static LoadingScreenController? Instance { get; private set; }

    protected override void OnFirstFrame() => Instance = this;
}
