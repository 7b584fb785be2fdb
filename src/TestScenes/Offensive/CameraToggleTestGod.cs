using Ironwake.Engine.Drawing;

namespace Ironwake.Scenes.Test.Offensive;

/// <summary>A scene that is watched from near or from far.</summary>
internal abstract class CameraToggleTestGod : TestGodBase
{
    /// <summary>See <see cref="Stage.AddCloseUp"/>. The overview is the scene's own camera.</summary>
    public required Camera CloseUpCamera { get; init; }

    public bool ShowCloseupFirst { get; init; } = true;

    public void ToggleCamera() => Show(!CloseUpCamera.IsEnabled);

    protected override void Setup(Helper helper) => Show(ShowCloseupFirst);

    private void Show(bool isCloseUp)
    {
        CloseUpCamera.IsEnabled = isCloseUp;
        MainCamera.IsEnabled = !isCloseUp;
    }
}
