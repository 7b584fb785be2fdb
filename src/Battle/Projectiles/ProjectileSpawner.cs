using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Projectiles;

/// <summary>Where projectiles come from: a muzzle, a bomb bay or a silo.</summary>
public interface IProjectileSource
{
    event Action<ProjectileControllerBase>? Launched;

    ProjectileType ProjectileType { get; }

    /// <summary>False until its weapon has been armed for the first time.</summary>
    bool IsPrepared { get; }

    /// <summary>Launches a projectile that hurts nothing, after the example of the device that simulates.</summary>
    /// <param name="projectile">Of the source's type, and taken from its pool.</param>
    void ShowLaunch(ProjectileControllerBase projectile, Vector2 velocity);
}

/// <summary>What a weapon tells its spawner once.</summary>
/// <param name="Parent">The shooter.</param>
public sealed record ProjectileSpawnerArgs(
    ITarget Parent, ProjectileStats ProjectileStats, CruiserSpecificFactories CruiserSpecificFactories, ICruiser EnemyCruiser);

/// <summary>Launches projectiles from where it is: at a muzzle or under a bomber. Prepare it before the first shot.</summary>
public abstract class ProjectileSpawner<TProjectile> : SceneComponent, IProjectileSource, IManagedDisposable
    where TProjectile : ProjectileControllerBase
{
    private IProjectileSpawnerSoundPlayer _soundPlayer = null!;
    private EffectVolumeAudioSource? _audioSource;

    public event Action<ProjectileControllerBase>? Launched;

    /// <summary>Which projectile it is. It must be a <typeparamref name="TProjectile"/>.</summary>
    public ProjectileType ProjectileType { get; init; }

    /// <summary>Heard where the projectile explodes, besides the sound of the explosion itself.</summary>
    public SoundClip? ImpactSound { get; init; }

    public bool IsPrepared => Args is not null;

    protected ProjectileSpawnerArgs Args { get; set; } = null!;

    /// <summary>Prepares the spawner.</summary>
    /// <param name="firingSound">Played with every shot by the first sound source on the object or below; none for silence.</param>
    public async Task InitialiseAsync(ProjectileSpawnerArgs args, SoundKey? firingSound)
    {
        DisposeManagedState();
        Args = args;
        SoundPlayerFactory soundPlayers = FactoryProvider.Sound.SoundPlayerFactory;
        _soundPlayer = soundPlayers.DummyPlayer;
        if (firingSound is null)
            return;

        SoundSource source = SceneObject.GetComponentInChildren<SoundSource>()
            ?? throw new InvalidOperationException($"{SceneObject.Path} has no sound source.");
        _audioSource = new EffectVolumeAudioSource(new AudioSourceIW(source), FactoryProvider.SettingsManager);
        _soundPlayer = await soundPlayers.CreateShortSoundPlayerAsync(firingSound, _audioSource);
    }

    public void ShowLaunch(ProjectileControllerBase projectile, Vector2 velocity)
    {
        projectile.Activate(new ProjectileActivationArgs(
            Transform.Position, Args.ProjectileStats, velocity, ProjectileActivationArgs.Harmless, Args.Parent, ImpactSound));
        _soundPlayer.OnProjectileFired();
    }

    /// <summary>Lets go of the settings, which live longer than the weapon.</summary>
    public void DisposeManagedState() => _audioSource?.DisposeManagedState();

    protected override void OnGone() => DisposeManagedState();

    /// <param name="angleInDegrees">0 is straight ahead, 90 up.</param>
    /// <param name="isSourceMirrored">Whether the shooter faces left.</param>
    protected Vector2 FindLaunchVelocity(float angleInDegrees, bool isSourceMirrored) =>
        new Rotation(angleInDegrees, isSourceMirrored).Right * Args.ProjectileStats.InitialVelocityInMPerS;

    protected TProjectile SpawnProjectile(Vector2 velocity, ITargetFilter targetFilter, ITarget? target = null) =>
        SpawnProjectile(new ProjectileActivationArgs(
            Transform.Position, Args.ProjectileStats, velocity, targetFilter, Args.Parent, ImpactSound, target));

    protected TProjectile SpawnProjectile(ProjectileActivationArgs activationArgs)
    {
        TProjectile projectile = PrefabFactory.GetProjectile<TProjectile>(ProjectileType, activationArgs);
        _soundPlayer.OnProjectileFired();
        Launched?.Invoke(projectile);
        return projectile;
    }
}

/// <summary>Fires shells and bullets.</summary>
public sealed class ShellSpawner : ProjectileSpawner<ProjectileController>
{
    private ITargetFilter _targetFilter = null!;

    public Task InitialiseAsync(ProjectileSpawnerArgs args, SoundKey? firingSound, ITargetFilter targetFilter)
    {
        _targetFilter = targetFilter;
        return InitialiseAsync(args, firingSound);
    }

    public void SpawnShell(float angleInDegrees, bool isSourceMirrored) =>
        SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), _targetFilter);
}

/// <summary>Drops bombs.</summary>
public sealed class BombSpawner : ProjectileSpawner<BombController>
{
    private ITargetFilter _targetFilter = null!;

    public Task InitialiseAsync(ProjectileSpawnerArgs args, ITargetFilter targetFilter)
    {
        _targetFilter = targetFilter;
        return InitialiseAsync(args, firingSound: null);
    }

    /// <param name="currentXVelocityInMPerS">The bomber's own, which the bomb keeps.</param>
    public void SpawnShell(float currentXVelocityInMPerS) =>
        SpawnProjectile(new Vector2(currentXVelocityInMPerS, 0), _targetFilter);
}

/// <summary>Launches rockets and firecrackers.</summary>
public sealed class RocketSpawner : ProjectileSpawner<RocketController>
{
    /// <summary>Does nothing when the target has gone between the decision and the shot.</summary>
    public void SpawnRocket(float angleInDegrees, bool isSourceMirrored, ITarget? target, ITargetFilter targetFilter)
    {
        if (target.IsAlive())
            SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), targetFilter, target);
    }
}

/// <summary>Launches missiles that home on a target.</summary>
public sealed class MissileSpawner : ProjectileSpawner<MissileController>
{
    /// <summary>Changes the missiles that are still to come. The spawner must have been prepared.</summary>
    public void SetProjectileStats(ProjectileStats projectileStats) => Args = Args with { ProjectileStats = projectileStats };

    public void SpawnMissile(float angleInDegrees, bool isSourceMirrored, ITarget target, ITargetFilter targetFilter) =>
        SpawnProjectile(FindLaunchVelocity(angleInDegrees, isSourceMirrored), targetFilter, target);
}

/// <summary>Launches missiles that find their targets themselves.</summary>
public sealed class SmartMissileSpawner : ProjectileSpawner<SmartMissileController>
{
    public void SpawnMissile(float angleInDegrees, bool isSourceMirrored, ITargetFilter targetFilter) =>
        SpawnProjectile(new ProjectileActivationArgs(
            Transform.Position,
            Args.ProjectileStats,
            FindLaunchVelocity(angleInDegrees, isSourceMirrored),
            targetFilter,
            Args.Parent,
            ImpactSound,
            TargetFactories: Args.CruiserSpecificFactories.Targets,
            EnemyCruiser: Args.EnemyCruiser));
}
