using Ironwake.Engine;

namespace Ironwake;

/// <summary>The base of every template component.</summary>
public abstract class Prefab : SceneComponent, IPrefab
{
    /// <summary>
    /// Finds child components and works out what derives from them. It is called on a template after it has loaded
    /// and on each copy before its first use.
    /// </summary>
    public virtual void StaticInitialise() { }
}
