using Ironwake.Engine.Interface;
using Ironwake.UI.Filters;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>Reports drags while a permission holds.</summary>
public sealed class TogglableDragTracker : DragTracker
{
    private IBroadcastingFilter? _enabledFilter;

    private bool IsPermitted => _enabledFilter is { IsMatch: true };

    public void Initialise(IBroadcastingFilter enabledFilter) => _enabledFilter = enabledFilter;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnBeginDrag(pointer);
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        if (IsPermitted)
            base.OnEndDrag(pointer);
    }
}
