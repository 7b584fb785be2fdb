using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils.Factories;

namespace Ironwake.Utils.BattleScene;

/// <summary>Something that can be taken out of the battle at once, without being destroyed.</summary>
public interface IRemovable
{
    void RemoveFromScene();
}

/// <summary>An area beyond the battle. Units and projectiles that get there leave the scene without a trace.</summary>
public sealed class Remover : SceneComponent
{
    protected override void OnContactEnter(Shape other)
    {
        if (FactoryProvider.Role.IsSimulating)
            (other.GetComponent<IRemovable>() ?? other.GetComponent<ITargetProxy>()?.Target as IRemovable)?.RemoveFromScene();
    }
}
