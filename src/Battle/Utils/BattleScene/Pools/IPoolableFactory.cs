namespace Ironwake.Utils.BattleScene.Pools;

/// <summary>Makes the items of a pool.</summary>
public interface IPoolableFactory<out TPoolable, TArgs> where TPoolable : class, IPoolable<TArgs>
{
    /// <summary>A new item that isn't activated yet.</summary>
    TPoolable CreateItem();
}
