using System.Numerics;
using Ironwake.Data.Static;
using Ironwake.Gauntlet;
using Ironwake.Projectiles.Spawners;
using Ironwake.Utils;

namespace Ironwake.Buildables.Buildings.Turrets.BarrelControllers;

/// <summary>Fires shells and bullets, one from each of its muzzles at the same time.</summary>
public sealed class ShellTurretBarrelController(BarrelSettings settings) : BarrelController(settings)
{
    private List<ShellSpawner> _shellSpawners = [];
    private ShellSpawner _middleSpawner = null!;

    public override Vector2 ProjectileSpawnerPosition => _middleSpawner.Transform.Position2D;

    protected override int NumOfBarrels => _shellSpawners.Count;

    public override void StaticInitialise()
    {
        base.StaticInitialise();
        _shellSpawners = SceneObject.GetComponentsInChildren<ShellSpawner>();
        _middleSpawner = _shellSpawners.Middle();
    }

    public override void Fire(float angleInDegrees)
    {
        foreach (ShellSpawner spawner in _shellSpawners)
            spawner.SpawnShell(angleInDegrees, IsSourceMirrored);
    }

    protected override async Task InternalInitialiseAsync(BarrelControllerArgs args)
    {
        ProjectileSpawnerArgs spawnerArgs = CreateSpawnerArgs(args);
        IReadOnlyList<TargetType> attackCapabilities =
            GauntletTargeting.ExpandSurfaceCapabilities(TurretStats.AttackCapabilities);
        foreach (ShellSpawner spawner in _shellSpawners)
        {
            await spawner.InitialiseAsync(
                spawnerArgs,
                SoundKeys.Firing.FiringSoundToKey(Settings.FiringSound),
                args.TargetFilter,
                attackCapabilities);
        }
    }
}
