using Ironwake.Engine.Interface;

namespace Ironwake.UI;

/// <summary>Colours a clickable element by its state. What a click does is up to the other components of the object.</summary>
public sealed class ButtonFace : Control
{
    protected override void Submit() => PointerRouter.Click(SceneObject);
}
