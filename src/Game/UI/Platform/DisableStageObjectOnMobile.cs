using Ironwake.Engine;

namespace Ironwake.UI.Platform;

/// <summary>Hides its object on every platform but Windows.</summary>
public sealed class DisableStageObjectOnMobile : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive &= OperatingSystem.IsWindows();
}
