using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.Targets.TargetFinders;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.Factories;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Projectiles.Beams;

/// <summary>The muzzle of a weapon that hits the first enemy on a line. It lives as long as its barrel.</summary>
public abstract class BeamEmitter : SceneComponent, IManagedDisposable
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

    /// <summary>One strike, or one tick of a lasting beam.</summary>
    /// <param name="isSourceMirrored">Whether the shooter faces left.</param>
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

/// <summary>Strikes once with every shot.</summary>
public sealed class LightningEmitter : BeamEmitter
{
    private float _damage;

    /// <summary>Tells where the bolt ends.</summary>
    public event Action<Vector2>? Struck;

    public required LightningBolt LightningBolt { get; init; }

    /// <param name="damage">Done by each strike.</param>
    public void Initialise(ITargetFilter targetFilter, float damage, ITarget parent)
    {
        Initialise(targetFilter, parent);
        _damage = damage;
    }

    /// <summary>Shows a strike, without damage.</summary>
    public void ShowBeam(Vector2 end)
    {
        LightningBolt.Start = Muzzle;
        LightningBolt.End = end;
        LightningBolt.Trigger();
        AudioSource.Play(isSpatial: true, loop: false);
        Struck?.Invoke(end);
    }

    protected override void HandleCollision(BeamCollision collision)
    {
        ShowBeam(collision.CollisionPoint);
        collision.Target.TryTakeDamage(_damage, Parent);
    }
}

/// <summary>Finds the first thing on a line that may be damaged. Beams pass through all others.</summary>
public sealed class BeamCollisionDetector(ITargetFilter targetFilter)
{
    private const int NUM_OF_COLLIDERS_TO_RAYCAST = 25;

    private readonly RayHit[] _hits = new RayHit[NUM_OF_COLLIDERS_TO_RAYCAST];

    public BeamCollision? FindCollision(Vector2 source, Vector2 direction)
    {
        int count = GameHost.Current.Physics.Raycast(
            source, direction, _hits, PhysicsLayers.Targets, filter: targetFilter.RuledOut.ToIgnoringFilter());
        for (int i = 0; i < count; i++)
        {
            ITarget? target = _hits[i].Shape.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
            if (target.Exists() && TargetHitRules.CanDamage(targetFilter, target))
                return new BeamCollision(target, _hits[i].Point);
        }

        return null;
    }
}

/// <summary>What a beam has hit, and where.</summary>
public readonly record struct BeamCollision(ITarget Target, Vector2 CollisionPoint);
