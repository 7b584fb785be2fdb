namespace Ironwake.Buildables;

/// <summary>Tells which target a shape belongs to.</summary>
public interface ITargetProxy
{
    ITarget Target { get; }
}
