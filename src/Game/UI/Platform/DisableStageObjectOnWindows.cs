using Ironwake.Engine;

namespace Ironwake.UI.Platform;

/// <summary>Hides its object on Windows.</summary>
public sealed class DisableStageObjectOnWindows : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive &= !OperatingSystem.IsWindows();
}
