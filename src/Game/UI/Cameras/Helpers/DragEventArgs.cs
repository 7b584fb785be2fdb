using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>A drag on the battle view.</summary>
public sealed class DragEventArgs(IPointerEventData pointerEventData) : EventArgs
{
    public IPointerEventData PointerEventData { get; } = pointerEventData;
}
