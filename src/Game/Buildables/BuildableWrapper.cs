using Ironwake.Engine;
using Ironwake.UI.BattleScene.ProgressBars;

namespace Ironwake.Buildables;

/// <inheritdoc cref="IBuildableWrapper{TBuildable}"/>
public abstract class BuildableWrapper<TBuildable> : Prefab, IBuildableWrapper<TBuildable>
    where TBuildable : class, IBuildable
{
    public TBuildable Buildable { get; private set; } = null!;

    public SceneObject WrapperObject => SceneObject;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        Buildable = Find<TBuildable>();
        Buildable.StaticInitialise(SceneObject, Find<HealthBarController>());
    }

    private T Find<T>() where T : class => SceneObject.GetComponentInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"{SceneObject.Path} holds no {typeof(T).Name}.");
}
