namespace Ironwake.Engine.Interface;

/// <summary>
/// Gives its object the pointer events that hit neither the interface nor a world object. Of several, the one that
/// ran last counts.
/// </summary>
public sealed class PointerBackground : SceneComponent
{
    protected internal override void OnEnabled() => GameHost.Current.Pointer.Add(this);

    protected internal override void OnDisabled() => GameHost.Current.Pointer.Remove(this);
}
