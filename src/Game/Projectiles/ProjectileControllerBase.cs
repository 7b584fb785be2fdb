using Ironwake.Buildables;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Projectiles;

/// <summary>The template component of everything that is shot, dropped or launched.</summary>
public abstract class ProjectileControllerBase : Prefab, IPoolable<ProjectileActivationArgs>
{
    public abstract event EventHandler? Deactivated;

    /// <summary>Called once on a new copy.</summary>
    public abstract void Initialise();

    public abstract void Activate(ProjectileActivationArgs activationArgs);

    public abstract void Activate(ProjectileActivationArgs activationArgs, Faction faction);
}
