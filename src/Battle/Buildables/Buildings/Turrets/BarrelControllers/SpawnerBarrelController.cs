using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Projectiles.Spawners;
using Ironwake.UI.Sound;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>A barrel whose projectiles leave from one or more spawners on its object and below.</summary>
public abstract class SpawnerBarrelController<TSpawner>(BarrelSettings settings) : BarrelController(settings)
    where TSpawner : SceneComponent, IManagedDisposable
{
    private Transform _muzzle = null!;
    private int _nextSpawner;

    public override Vector2 ProjectileSpawnerPosition => _muzzle.Position2D;

    protected List<TSpawner> Spawners { get; private set; } = [];

    protected virtual SoundKey FiringSound => SoundKeys.Firing.FiringSoundToKey(Settings.FiringSound);

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        Spawners = SceneObject.GetComponentsInChildren<TSpawner>(includeInactive: true);
        if (Spawners.Count == 0)
            throw new InvalidOperationException($"{SceneObject.Path} has no {typeof(TSpawner).Name}.");
        _muzzle = Spawners.Middle().Transform;
    }

    protected sealed override Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        ProjectileSpawnerArgs spawnerArgs = new(
            args.Parent, ProjectileStats, args.CruiserSpecificFactories, args.EnemyCruiser);

        // All in this frame: by the next one the owner may be destroyed and hidden.
        return Task.WhenAll(Spawners.Select(spawner => InitialiseSpawnerAsync(spawner, spawnerArgs)));
    }

    protected sealed override void Release()
    {
        foreach (TSpawner spawner in Spawners)
            spawner.DisposeManagedState();
    }

    protected abstract Task InitialiseSpawnerAsync(TSpawner spawner, ProjectileSpawnerArgs args);

    /// <summary>For weapons that launch from one tube after the other.</summary>
    protected TSpawner TakeNextSpawner()
    {
        TSpawner spawner = Spawners[_nextSpawner];
        _nextSpawner = (_nextSpawner + 1) % Spawners.Count;
        return spawner;
    }
}
