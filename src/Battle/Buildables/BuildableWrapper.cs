using Ironwake.Engine;

namespace Ironwake.Buildables;

/// <summary>The template object around a building or unit.</summary>
public interface IBuildableWrapper<out TBuildable> : IPrefab where TBuildable : class, IBuildable
{
    TBuildable Buildable { get; }

    /// <summary>The wrapper's own object, from whose template copies are made.</summary>
    SceneObject WrapperObject { get; }
}

/// <inheritdoc cref="IBuildableWrapper{TBuildable}"/>
public abstract class BuildableWrapper<TBuildable> : Prefab, IBuildableWrapper<TBuildable>
    where TBuildable : class, IBuildable
{
    public TBuildable Buildable { get; private set; } = null!;

    public SceneObject WrapperObject => SceneObject;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        Buildable = SceneObject.GetRequiredComponentInChildren<TBuildable>();

        // A shield further down has a bar of its own.
        Buildable.StaticInitialise(SceneObject, SceneObject.GetChild("HealthBar").GetRequiredComponent<HealthBarController>());
    }
}
