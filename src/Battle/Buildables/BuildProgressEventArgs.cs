namespace Ironwake.Buildables;

/// <summary>Says what has come further.</summary>
public sealed class BuildProgressEventArgs(IBuildable buildable) : EventArgs
{
    public IBuildable Buildable { get; } = buildable;
}
