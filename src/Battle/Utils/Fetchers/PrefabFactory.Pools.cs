using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Utils.Fetchers;

// What a battle shows for a moment, puts aside and shows again.
public static partial class PrefabFactory
{
    private static BattlePools _pools = new();

    /// <summary>Makes in advance what a battle is likely to need, so that little is made while it runs.</summary>
    public static void CreatePools()
    {
        _pools = new BattlePools();
        _pools.Fill();
    }

    /// <summary>Forgets the pools of a battle whose scene has gone.</summary>
    public static void ClearPool() => _pools = new BattlePools();

    /// <summary>A new one for the caller to activate. Like the next three, it joins its pool afterwards.</summary>
    public static IPoolable<Vector3> CreateExplosion(ExplosionType type) => _pools.Of(type).CreateItem();

    public static IPoolable<Vector3> CreateShipDeath(ShipDeathType type) => _pools.Of(type).CreateItem();

    public static TProjectile CreateProjectile<TProjectile>(ProjectileType type) where TProjectile : ProjectileControllerBase =>
        (TProjectile)_pools.Of(type).CreateItem();

    public static DroneController CreateDrone() => _pools.Drones.CreateItem();

    public static IPoolable<Vector3> ShowExplosion(ExplosionType type, Vector3 position) =>
        _pools.Of(type).GetItem(position);

    /// <param name="scale">1 is the template's own size.</param>
    public static IPoolable<Vector3> ShowExplosion(ExplosionType type, Vector3 position, float scale)
    {
        IPoolable<Vector3> shown = _pools.Of(type).TakeItem();
        if (shown is Explosion explosion)
            explosion.Activate(position, scale);
        else
            shown.Activate(position);
        return shown;
    }

    public static ShipDeath ShowShipDeath(ShipDeathType type, Vector3 position, Faction faction) =>
        _pools.Of(type).GetItem(position, faction);

    /// <summary>A projectile, which the caller activates.</summary>
    public static ProjectileControllerBase TakeProjectile(ProjectileType type) => _pools.Of(type).TakeItem();

    /// <summary>Launches a projectile.</summary>
    public static TProjectile GetProjectile<TProjectile>(ProjectileType type, ProjectileActivationArgs activationArgs)
        where TProjectile : ProjectileControllerBase
    {
        TProjectile projectile = (TProjectile)TakeProjectile(type);
        projectile.Activate(activationArgs);
        return projectile;
    }

    /// <summary>A builder drone, which the caller activates.</summary>
    public static DroneController GetDrone() => _pools.Drones.TakeItem();
}
