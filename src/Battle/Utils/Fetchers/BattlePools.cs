/*
 * Builds one array of pools for each of three enums, and the Of overloads pick a pool by using the
 * enum value as the index. Each pool gets a delegate that copies a prefab from the static
 * PrefabCache and readies the copy for later activation. Fill asks the pools in the arrays for a
 * starting number of items, which UsualNumberOf gives for explosions and projectiles; Drones takes
 * no part in it.
 */
using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Effects;
using Ironwake.Projectiles;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Utils.Fetchers;

/// <summary>The explosions, projectiles, sinking ships and builder drones of one battle, in a pool for each type.</summary>
internal sealed class BattlePools
{
    private readonly Pool<IPoolable<Vector3>, Vector3>[] _explosions =
        CreatePools<ExplosionType, IPoolable<Vector3>, Vector3>(CreateExplosion);

    private readonly Pool<ProjectileControllerBase, ProjectileActivationArgs>[] _projectiles =
        CreatePools<ProjectileType, ProjectileControllerBase, ProjectileActivationArgs>(CreateProjectile);

    private readonly Pool<ShipDeath, Vector3>[] _shipDeaths =
        CreatePools<ShipDeathType, ShipDeath, Vector3>(CreateShipDeath);

    public Pool<DroneController, DroneActivationArgs> Drones { get; } = new(CreateDrone);

    /// <summary>
    /// The cast works as an index only because CreatePools lays the pools out in ascending order of
    /// enum value.
    /// </summary>
    public Pool<IPoolable<Vector3>, Vector3> Of(ExplosionType type) => _explosions[(int)type];

    public Pool<ProjectileControllerBase, ProjectileActivationArgs> Of(ProjectileType type) => _projectiles[(int)type];

    public Pool<ShipDeath, Vector3> Of(ShipDeathType type) => _shipDeaths[(int)type];

    /// <summary>Makes the usual number of everything but drones.</summary>
    public void Fill()
    {
        // Loops over the enum, not the array, since the number depends on the type. A type that
        // UsualNumberOf doesn't list throws here and leaves the pools after it unfilled.
        foreach (ExplosionType type in Enum.GetValues<ExplosionType>())
            Of(type).AddCapacity(UsualNumberOf(type));
        foreach (ProjectileType type in Enum.GetValues<ProjectileType>())
            Of(type).AddCapacity(UsualNumberOf(type));
        // One of each will do whatever the type, so a new ship death type needs no number.
        foreach (Pool<ShipDeath, Vector3> pool in _shipDeaths)
            pool.AddCapacity(1);
    }

    private static int UsualNumberOf(ExplosionType type) => type switch
    {
        ExplosionType.BulletImpact => 5,
        ExplosionType.HighCalibreBulletImpact => 5,
        ExplosionType.TinyBulletImpact => 50,
        ExplosionType.RailSlugImpact => 10,
        ExplosionType.NovaShellImpact => 5,
        ExplosionType.RocketShellImpact => 10,
        ExplosionType.BombExplosion => 10,
        ExplosionType.FlakExplosion => 5,
        ExplosionType.Explosion75 => 5,
        ExplosionType.Explosion100 => 10,
        ExplosionType.ExplosionFirecracker => 2,
        ExplosionType.Explosion150 => 4,
        ExplosionType.Explosion500 => 10,
        ExplosionType.ExplosionMF => 1,
        ExplosionType.ExplosionFiveShellCluster => 10,
        ExplosionType.ExplosionMissileDeath => 10,
        ExplosionType.ExplosionBlastSuper => 2,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// Every projectile type needs an entry, because Fill asks for them all.
    /// </summary>
    private static int UsualNumberOf(ProjectileType type) => type switch
    {
        ProjectileType.Bullet => 60,
        ProjectileType.HighCalibreBullet => 20,
        ProjectileType.TinyBullet => 100,
        ProjectileType.FlakBullet => 20,
        ProjectileType.ShellLarge => 5,
        ProjectileType.NovaShell => 5,
        ProjectileType.FiveShellCluster => 5,
        ProjectileType.RocketShell => 5,
        ProjectileType.ShellSmall => 20,
        ProjectileType.Bomb => 5,
        ProjectileType.StratBomb => 20,
        ProjectileType.Rocket => 20,
        ProjectileType.RocketSmall => 60,
        ProjectileType.MissileFirecracker => 10,
        ProjectileType.Nuke => 1,
        ProjectileType.MissileSmall => 10,
        ProjectileType.MissileMedium => 10,
        ProjectileType.MissileMF => 10,
        ProjectileType.RailSlug => 10,
        ProjectileType.MissileLarge => 6,
        ProjectileType.MissileSmart => 6,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// The pool receives what Initialise returns, not the copy that it is called on.
    /// </summary>
    private static IPoolable<Vector3> CreateExplosion(ExplosionType type) =>
        PrefabFactory.Copy(PrefabCache.Explosions.LoadPrefab(StaticPrefabKeys.Explosions.GetKey(type))).Initialise();

    private static ShipDeath CreateShipDeath(ShipDeathType type) =>
        PrefabFactory.Copy(PrefabCache.ShipDeaths.LoadPrefab(StaticPrefabKeys.ShipDeaths.GetKey(type))).CreateShipDeath();

    /// <summary>
    /// Unlike an explosion, the copied controller itself goes into the pool, once it is
    /// initialised.
    /// </summary>
    private static ProjectileControllerBase CreateProjectile(ProjectileType type)
    {
        ProjectileControllerBase projectile =
            PrefabFactory.Copy(PrefabCache.Projectiles.LoadPrefab(StaticPrefabKeys.Projectiles.GetKey(type)));
        projectile.Initialise();
        return projectile;
    }

    private static DroneController CreateDrone()
    {
        DroneController drone =
            PrefabFactory.Copy(PrefabCache.Drones.LoadPrefab(StaticPrefabKeys.Effects.BuilderDrone));
        // Runs once for each copy, before the pool gets it, and not at each activation.
        drone.StaticInitialise();
        return drone;
    }

    /// <summary>
    /// Enum.GetValues sorts by value, so position and value agree only while the values run from 0
    /// without gaps or duplicates. With 0, 1 and 3, the last pool would sit at index 2 while Of
    /// looked for it at 3, past the end. Each lambda captures its own type, so a pool makes items
    /// of that type only.
    /// </summary>
    private static Pool<TItem, TArgs>[] CreatePools<TType, TItem, TArgs>(Func<TType, TItem> create)
        where TType : struct, Enum
        where TItem : class, IPoolable<TArgs> =>
        [.. Enum.GetValues<TType>().Select(type => new Pool<TItem, TArgs>(() => create(type)))];
}
