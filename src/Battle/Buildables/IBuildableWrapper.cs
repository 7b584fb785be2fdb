using Ironwake.Engine;

namespace Ironwake.Buildables;

/// <summary>The template object around a building or unit.</summary>
public interface IBuildableWrapper<out TBuildable> : IPrefab where TBuildable : class, IBuildable
{
    TBuildable Buildable { get; }

    /// <summary>The wrapper's own object, from whose template copies are made.</summary>
    SceneObject WrapperObject { get; }
}
