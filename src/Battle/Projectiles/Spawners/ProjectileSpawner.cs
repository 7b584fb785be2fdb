using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.UI.Sound.ProjectileSpawners;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Projectiles.Spawners;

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
