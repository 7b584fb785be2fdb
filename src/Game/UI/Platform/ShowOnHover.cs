using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.Platform;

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
