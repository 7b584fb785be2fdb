namespace Ironwake.Buildables;

/// <summary>Says what has been destroyed.</summary>
public sealed class DestroyedEventArgs(ITarget destroyedTarget) : EventArgs
{
    public ITarget DestroyedTarget { get; } = destroyedTarget;
}
