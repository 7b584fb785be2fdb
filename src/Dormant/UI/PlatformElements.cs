using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI;

/// <summary>Fits its rectangle, once, into the part of the screen that nothing of the device covers.</summary>
public sealed class SafeAreaUI : Element
{
    protected override void OnCreated()
    {
        GameScreen screen = GameHost.Current.Screen;
        RectTransform.SetAnchors(screen.SafeArea.Min / screen.Size, screen.SafeArea.Max / screen.Size);
    }
}

/// <summary>Hides its object on Windows.</summary>
public sealed class DisableStageObjectOnWindows : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive &= !OperatingSystem.IsWindows();
}

/// <summary>Hides its object on every platform but Windows.</summary>
public sealed class DisableStageObjectOnMobile : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive &= OperatingSystem.IsWindows();
}

/// <summary>Shows a panel while the pointer is over its element.</summary>
public sealed class ShowOnHover : SceneComponent, IPointerEnter, IPointerExit
{
    public required RectTransform HoverRect { get; init; }

    public void Show() => HoverRect.SceneObject.IsActive = true;

    public void Hide() => HoverRect.SceneObject.IsActive = false;

    public void OnPointerEnter(PointerEvent pointer) => Show();

    public void OnPointerExit(PointerEvent pointer) => Hide();

    // Also when it comes back: an element that is hidden under the pointer doesn't hear it leave.
    protected override void OnEnabled() => Hide();
}
