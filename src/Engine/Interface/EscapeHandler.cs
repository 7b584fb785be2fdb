namespace Ironwake.Engine.Interface;

/// <summary>
/// Claims Escape while it runs. Of several, the one of the highest rank that began to run last is told when the key is
/// let go, and nobody else sees the key.
/// </summary>
public sealed class EscapeHandler(Action onEscape, EscapeRank rank = EscapeRank.Screen) : SceneComponent
{
    internal EscapeRank Rank => rank;

    internal void Handle() => onEscape();

    internal override void JoinSystem(GameHost host) => host.Interface.Escape.Add(this);

    internal override void LeaveSystem(GameHost host) => host.Interface.Escape.Remove(this);
}
