using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI;

/// <summary>Announces clicks on its object and does nothing else.</summary>
public sealed class ClickableEmitter : SceneComponent, IClickableEmitter, IPointerClick
{
    public event EventHandler? Clicked;

    public void OnPointerClick(PointerEvent pointer) => Clicked?.Invoke(this, EventArgs.Empty);
}
