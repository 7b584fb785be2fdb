/*
 * Runs a lasting beam between StartFiring and StopFiring, which only switch state and effects,
 * while the work happens in OnStep. Each step FindHits refills _hits, sorted by distance, and the
 * nearest hit then decides how far the beam is drawn, where the impact shows and how deep
 * DamageTargets reaches. Initialise must come first, since it creates the renderer, muzzle effect
 * and audio source that the other methods use.
 */
using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Effects;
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

/// <summary>A broad beam that burns its way into what it hits, and through everything for some metres behind.</summary>
public sealed class IonBeamEmitter : SceneComponent, IManagedDisposable
{
    private const int MAX_COLLIDERS = 64;

    /// <summary>The beam is drawn a little into the last thing that it reaches.</summary>
    private const float VISUAL_OVERSHOOT_M = 0.25f;

    /// <summary>
    /// Reused in every step to avoid allocations, so one step can take in no more than
    /// MAX_COLLIDERS shapes.
    /// </summary>
    private readonly Shape[] _overlapResults = new Shape[MAX_COLLIDERS];
    /// <summary>
    /// Sorted by rising distance, with each target once. Both the drawn length and the damage loop
    /// rely on the nearest hit being at index 0.
    /// </summary>
    private readonly List<Hit> _hits = new(MAX_COLLIDERS);
    private BeamRenderer _beam = null!;
    private IParticleSystemGroup _muzzleEffect = null!;
    private EffectVolumeAudioSource _audioSource = null!;
    private ITargetFilter _targetFilter = null!;
    private ITarget _parent = null!;
    private IonTurretStats _stats = null!;

    /// <summary>The lines of the beam, from the broadest to the core.</summary>
    public required IReadOnlyList<LineRenderer> Lines { get; init; }

    public required LaserImpact BeamImpact { get; init; }

    public required ParticleSystemGroupInitialiser MuzzleEffect { get; init; }

    public required SoundSource SoundSource { get; init; }

    /// <summary>Sparks that play as long as the weapon works, if it has any.</summary>
    public BroadcastingParticleSystem? ConstantSparks { get; init; }

    public bool IsFiring { get; private set; }

    /// <param name="Distance">Along the beam, in metres.</param>
    private readonly record struct Hit(ITarget Target, Vector2 Point, float Distance);

    public void Initialise(ITargetFilter targetFilter, ITarget parent, IonTurretStats stats)
    {
        _targetFilter = targetFilter;
        _parent = parent;
        _stats = stats;
        _beam = new BeamRenderer(Lines, BeamBreakupStyle.Electric);
        _muzzleEffect = MuzzleEffect.CreateParticleSystemGroup();
        _audioSource = new EffectVolumeAudioSource(new AudioSourceIW(SoundSource), FactoryProvider.SettingsManager);
        BeamImpact.Initialise();
        ConstantSparks?.Initialise();
        ConstantSparks?.Play();
    }

    public void StartFiring()
    {
        // Repeated calls during a burst do nothing, so the sound, which is not looped, plays once
        // per burst.
        if (IsFiring)
            return;
        IsFiring = true;
        _muzzleEffect.Play();
        _audioSource.Play(isSpatial: true, loop: false);
    }

    public void StopFiring()
    {
        if (!IsFiring)
            return;
        IsFiring = false;
        _beam.Shatter();
        _muzzleEffect.Stop();
        _audioSource.Stop();
    }

    public void DisposeManagedState()
    {
        // Comes first because it still needs the audio source, which is disposed below.
        StopFiring();
        ConstantSparks?.Stop();
        _audioSource.DisposeManagedState();
    }

    /// <summary>
    /// The null check covers an emitter that goes before Initialise has created the audio source.
    /// </summary>
    protected override void OnGone() => _audioSource?.DisposeManagedState();

    protected override void OnStep()
    {
        if (!IsFiring)
            return;

        Vector2 start = Transform.Position2D;
        Vector2 direction = FindDirection();
        // Has to precede the lines below, which read _hits; without hits the beam is drawn at full
        // range.
        FindHits(start, direction);
        float length = _hits.Count > 0 ? FindDrawnLength(_hits[0].Distance) : _stats.RangeInM;
        _beam.Show(start, start + direction * length);
        if (_hits.Count > 0)
            BeamImpact.Show(_hits[0].Point);
        DamageTargets();
    }

    private Vector2 FindDirection() => _stats.ForwardAxis switch
    {
        IonBeamForwardAxis.PositiveX => Transform.Right,
        IonBeamForwardAxis.PositiveY => Transform.Up,
        IonBeamForwardAxis.NegativeX => -Transform.Right,
        IonBeamForwardAxis.NegativeY => -Transform.Up,
        _ => throw new InvalidOperationException($"There is no axis {_stats.ForwardAxis}."),
    };

    /// <summary>
    /// With a range of 30, a first hit at 10 and a penetration of 4, the beam is drawn 14.25 long;
    /// a first hit at 28 would give 32.25, which is cut to 30.
    /// </summary>
    private float FindDrawnLength(float firstDistance) => MathF.Min(
        _stats.RangeInM,
        _stats.RenderLineToFirstHitOnly ? firstDistance : firstDistance + _stats.PenetrationDistanceM + VISUAL_OVERSHOOT_M);

    /// <summary>Finds what the beam touches, nearest first and each target once.</summary>
    private void FindHits(Vector2 start, Vector2 direction)
    {
        _hits.Clear();
        float range = _stats.RangeInM;
        float angle = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        // The capsule is placed by its centre, so it lies half the range ahead: for a range of 30
        // it is centred 15 from the muzzle.
        int count = GameHost.Current.Physics.OverlapCapsule(
            start + direction * (range / 2), range, _stats.BeamWidthM, angle, _overlapResults, PhysicsLayers.Targets);
        for (int i = 0; i < count; i++)
        {
            Shape shape = _overlapResults[i];
            ITarget? target = shape.SceneObject.GetComponentInParents<ITargetProxy>()?.Target;
            // The shooter is skipped even when friendly fire is allowed; that setting only
            // bypasses the CanDamage check.
            if (!target.IsAlive() || target == _parent
                || !_stats.AllowFriendlyFire && !TargetHitRules.CanDamage(_targetFilter, target))
            {
                continue;
            }

            // Projects the middle of the shape onto the beam's axis, then takes the point of the
            // shape closest to that. The point may lie beside the axis, so its distance is
            // projected anew.
            Vector2 inBeam = start + direction * DistanceAlong(shape.Bounds.Centre);
            Vector2 point = shape.ClosestPoint(inBeam);
            AddHit(new Hit(target, point, DistanceAlong(point)));
        }

        // Drops the references, so that the buffer does not keep shapes alive between steps.
        Array.Clear(_overlapResults, 0, count);

        // Clamped to the beam, so a shape whose centre lies behind the muzzle counts as 0 and one
        // beyond the end as the range.
        float DistanceAlong(Vector2 place) => Math.Clamp(Vector2.Dot(place - start, direction), 0, range);
    }

    /// <summary>
    /// A target with several shapes keeps only its nearest hit, so it is damaged once per step. A
    /// nearer hit replaces the old entry and is inserted afresh to keep the order.
    /// </summary>
    private void AddHit(Hit hit)
    {
        for (int i = 0; i < _hits.Count; i++)
        {
            if (_hits[i].Target != hit.Target)
                continue;
            if (_hits[i].Distance <= hit.Distance)
                return;
            _hits.RemoveAt(i);
            break;
        }

        int place = _hits.Count;
        // Walks back from the end past all farther hits: with 3 and 8 in the list, a hit at 5 goes
        // to index 1. Equal distances stay in order of arrival.
        while (place > 0 && _hits[place - 1].Distance > hit.Distance)
            place--;
        _hits.Insert(place, hit);
    }

    private void DamageTargets()
    {
        // Scaled by the step's time, so 50 per second over 0.02 s does 1. Each target reached
        // takes the full amount; it is not shared out.
        float damage = GameHost.Current.Clock.DeltaTime * _stats.DamagePerS;
        // Depth counts from the first hit, not the muzzle: with the first at 10 and a penetration
        // of 4, targets up to 14 are burnt. The sorted order lets the loop end at the first one
        // beyond.
        for (int i = 0; i < _hits.Count && _hits[i].Distance <= _hits[0].Distance + _stats.PenetrationDistanceM; i++)
            _hits[i].Target.TryTakeDamage(damage, _parent);
    }
}
