namespace Ironwake.Engine.Interface;

/// <summary>
/// Gives its object the pointer events that hit neither the interface nor a world object. Of several, the one that
/// ran last counts.
/// </summary>
public sealed class PointerBackground : SceneComponent
{
    internal override void JoinSystem(GameHost host) => host.Pointer.Add(this);

    internal override void LeaveSystem(GameHost host) => host.Pointer.Remove(this);
}
