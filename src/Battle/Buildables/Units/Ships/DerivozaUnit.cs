using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Buildables.Units.Ships;

/// <summary>
/// A boss that lurks in the water until its time has come, and every hit makes it come sooner. Then it rears up, which
/// wrecks whatever is in the middle of the sea, and fights.
/// </summary>
public sealed class DerivozaUnit(ShipSettings settings) : UnfurlingShipController(settings)
{
    /// <summary>The number of the bones' animator that hits raise.</summary>
    public const string SpeedParameter = "SpeedMultiplier";

    private const float LeastProvokedSpeed = 8;

    private static readonly DamageStats RearingDamage = new(Damage: 2000, DamageRadiusInM: 25);

    private Animator _bonesAnimator = null!;
    private float _animationSpeed = 1;

    public event EventHandler? RearingStarted;

    public override TargetType TargetType => TargetType.Cruiser;

    /// <summary>The wreck is its cruiser's.</summary>
    protected override bool ShouldShowDeathEffects => false;

    public override void StaticInitialise(SceneObject parent, HealthBarController healthBar)
    {
        base.StaticInitialise(parent, healthBar);
        _bonesAnimator = Bones.GetRequiredComponent<Animator>();
        UnfurlAnimation.AnimationStarted += OnRearingStarted;
    }

    protected override void OnTakeDamage()
    {
        _animationSpeed = MathF.Max(_animationSpeed + 1, LeastProvokedSpeed);
        _bonesAnimator.SetNumber(SpeedParameter, _animationSpeed);
    }

    /// <summary>Its cruiser is counted, and there is only one loss.</summary>
    protected override void ReportLoss(int workInDroneS) { }

    private void OnRearingStarted(object? sender, EventArgs e)
    {
        new AreaOfEffectDamageApplier(RearingDamage, new DummyTargetFilter(true)).ApplyDamage(Vector2.Zero, damageSource: null);
        RearingStarted?.Invoke(this, EventArgs.Empty);
    }
}
