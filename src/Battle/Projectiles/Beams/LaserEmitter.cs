using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils.PlatformAbstractions.Time;
using Ironwake.Utils.Properties;

namespace Ironwake.Projectiles.Beams;

/// <summary>A steady beam. The barrel fires it on every tick and stops it at the end.</summary>
public sealed class LaserEmitter : BeamEmitter
{
    private readonly SettableBroadcastingProperty<bool> _isLaserFiring = new(false);
    private BeamRenderer _beam = null!;
    private IParticleSystemGroup _muzzleEffect = new DummyParticleSystemGroup();
    private IDeltaTimeProvider _deltaTimeProvider = null!;
    private float _damagePerS;
    private float _maxBeamVisualDistanceInM;
    private int? _pulseFrame;

    public LaserEmitter() => IsLaserFiring = new BroadcastingProperty<bool>(_isLaserFiring);

    /// <summary>Tells the end of a beam that is shown for a moment.</summary>
    public event Action<Vector2>? Pulsed;

    /// <summary>The lines of the beam, from the broadest to the core.</summary>
    public required IReadOnlyList<LineRenderer> Lines { get; init; }

    public required LaserImpact LaserImpact { get; init; }

    public ParticleSystemGroupInitialiser? MuzzleEffect { get; init; }

    /// <summary>Whether the beam is seen also when there is nothing on its way that it could damage.</summary>
    public bool FiresWithoutTarget { get; private set; }

    public IBroadcastingProperty<bool> IsLaserFiring { get; }

    /// <summary>Where the beam ends while it fires.</summary>
    public Vector2 BeamEnd { get; private set; }

    /// <summary>Whether it burns something there.</summary>
    public bool IsHitting { get; private set; }

    /// <param name="deltaTimeProvider">Tells how long the tick is for which the beam is fired.</param>
    /// <param name="maxBeamVisualDistanceInM">How long the beam looks that hits nothing.</param>
    public void Initialise(
        ITargetFilter targetFilter,
        float damagePerS,
        ITarget parent,
        IDeltaTimeProvider deltaTimeProvider,
        float maxBeamVisualDistanceInM)
    {
        Initialise(targetFilter, parent);
        FiresWithoutTarget = parent is IBuildable buildable && IsIonCannon(buildable);
        _damagePerS = damagePerS;
        _deltaTimeProvider = deltaTimeProvider;
        _maxBeamVisualDistanceInM = maxBeamVisualDistanceInM;
        _beam = new BeamRenderer(Lines, BeamBreakupStyle.Laser);
        LaserImpact.Initialise();
        if (MuzzleEffect is not null)
            _muzzleEffect = MuzzleEffect.CreateParticleSystemGroup();
    }

    /// <summary>Shows the beam for a moment, without damage. Called in every frame, it stays.</summary>
    public void FireVisualAt(Vector2 end)
    {
        ShowBeam(end);
        _pulseFrame = GameHost.Current.Clock.FrameCount;
        Pulsed?.Invoke(end);
    }

    /// <summary>Shows one tick of the beam, without damage.</summary>
    public void ShowFiring(Vector2 end, bool isHitting)
    {
        (BeamEnd, IsHitting) = (end, isHitting);
        ShowBeam(end);
        if (isHitting)
            LaserImpact.Show(end);
        _muzzleEffect.Play();
        _isLaserFiring.Value = true;
    }

    public void StopLaser()
    {
        _pulseFrame = null;
        HideBeam();
        _muzzleEffect.Stop();
        _isLaserFiring.Value = false;
    }

    public override void DisposeManagedState()
    {
        StopLaser();
        base.DisposeManagedState();
    }

    protected override void OnFrame()
    {
        // The next pulse may come only after this call of the next frame.
        if (_pulseFrame + 1 >= GameHost.Current.Clock.FrameCount || _pulseFrame is null)
            return;
        _pulseFrame = null;
        HideBeam();
    }

    protected override void HandleCollision(BeamCollision collision)
    {
        ShowFiring(collision.CollisionPoint, isHitting: true);
        collision.Target.TryTakeDamage(_deltaTimeProvider.DeltaTime * _damagePerS, Parent);
    }

    protected override void HandleNoCollision(Vector2 direction)
    {
        IsHitting = false;
        if (FiresWithoutTarget)
            ShowFiring(Muzzle + direction * _maxBeamVisualDistanceInM, isHitting: false);
    }

    private static bool IsIonCannon(IBuildable buildable) =>
        (string.IsNullOrEmpty(buildable.KeyName) ? buildable.PrefabName : buildable.KeyName)
        .Contains("IonCannon", StringComparison.OrdinalIgnoreCase);

    private void ShowBeam(Vector2 end)
    {
        if (!_beam.IsVisible)
            AudioSource.Play(isSpatial: true, loop: true);
        _beam.Show(Muzzle, end);
    }

    private void HideBeam()
    {
        if (!_beam.IsVisible)
            return;
        _beam.Shatter();
        AudioSource.Stop();
    }
}
