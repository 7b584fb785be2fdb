using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Sound;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound.AudioSources;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Projectiles.Spawners.Beams;

/// <summary>The muzzle of a weapon that hits the first enemy on a line. It lives as long as its barrel.</summary>
public abstract class BeamEmitter : SceneComponent, IBeamEmitter, IManagedDisposable
{
    private BeamCollisionDetector _collisionDetector = null!;
    private EffectVolumeAudioSource _audioSource = null!;

    public required SoundSource SoundSource { get; init; }

    /// <summary>Sparks that play as long as the weapon works, if it has any.</summary>
    public BroadcastingParticleSystem? ConstantSparks { get; init; }

    /// <summary>The shooter.</summary>
    protected ITarget Parent { get; private set; } = null!;

    protected IAudioSource AudioSource => _audioSource;

    protected Vector2 Muzzle => Transform.Position2D;

    public void FireBeam(float angleInDegrees, bool isSourceMirrored)
    {
        Vector2 direction = new Rotation(angleInDegrees, isSourceMirrored).Right;
        if (_collisionDetector.FindCollision(Muzzle, direction) is { } collision)
            HandleCollision(collision);
        else
            HandleNoCollision(direction);
    }

    public virtual void DisposeManagedState()
    {
        ConstantSparks?.Stop();
        _audioSource.DisposeManagedState();
    }

    protected void Initialise(ITargetFilter targetFilter, ITarget parent)
    {
        Parent = parent;
        _collisionDetector = new BeamCollisionDetector(targetFilter);
        _audioSource = new EffectVolumeAudioSource(new AudioSourceIW(SoundSource), FactoryProvider.SettingsManager);
        ConstantSparks?.Initialise();
        ConstantSparks?.Play();
    }

    protected override void OnGone() => _audioSource?.DisposeManagedState();

    protected abstract void HandleCollision(BeamCollision collision);

    protected virtual void HandleNoCollision(Vector2 direction) { }
}
