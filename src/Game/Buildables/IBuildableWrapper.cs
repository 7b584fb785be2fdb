namespace Ironwake.Buildables;

/// <summary>The template object around a building or unit.</summary>
public interface IBuildableWrapper<out TBuildable> where TBuildable : class, IBuildable
{
    TBuildable Buildable { get; }
}
