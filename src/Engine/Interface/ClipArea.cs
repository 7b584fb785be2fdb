namespace Ironwake.Engine.Interface;

/// <summary>Hides whatever lies below its object and reaches out of its rectangle, also from the pointer.</summary>
public sealed class ClipArea : Element
{
    internal override void OnAttached()
    {
        base.OnAttached();
        RectTransform.Clip = this;
    }
}
