using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.Cameras.Helpers;

/// <summary>
/// Reports drags on the battle view. Its object carries a <see cref="PointerBackground"/>, which also brings it the
/// drags that begin on a ship.
/// </summary>
public class DragTracker : SceneComponent, IBeginDrag, IDrag, IEndDrag
{
    public event EventHandler<DragEventArgs>? DragStart;

    public event EventHandler<DragEventArgs>? Drag;

    public event EventHandler<DragEventArgs>? DragEnd;

    public virtual void OnBeginDrag(PointerEvent pointer) => Raise(DragStart, pointer);

    public virtual void OnDrag(PointerEvent pointer) => Raise(Drag, pointer);

    public virtual void OnEndDrag(PointerEvent pointer) => Raise(DragEnd, pointer);

    private void Raise(EventHandler<DragEventArgs>? listeners, PointerEvent pointer) =>
        listeners?.Invoke(this, new DragEventArgs(new PointerEventDataIW(pointer)));
}
