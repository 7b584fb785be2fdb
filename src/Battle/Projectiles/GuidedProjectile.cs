using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Targets.TargetFinders;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Projectiles;

/// <summary>A projectile that a hacker can send back to where it came from.</summary>
public interface IHijackableProjectile
{
    /// <summary>Turns the projectile against the cruiser that fired it.</summary>
    /// <returns>False when it is the hacker's own side's, is on its way back already, or has nowhere to return to.</returns>
    bool TryHijackToParentCruiser(ITarget hacker);
}

/// <summary>A projectile that steers itself. It can be shot down, and turned against those who fired it.</summary>
public abstract class GuidedProjectile : ProjectileWithTrail, IHijackableProjectile, ITargetProvider
{
    private RocketTarget _rocketTarget = null!;
    private ICruiser? _parentCruiser;

    /// <summary>The body of the missile, hidden while only the trail is left.</summary>
    public required SpriteRenderer Missile { get; init; }

    public ITarget? Target { get; protected set; }

    protected ProjectileStats Stats { get; private set; } = null!;

    protected IVelocityProvider MaxVelocity { get; private set; } = null!;

    public override void Initialise()
    {
        _rocketTarget = SceneObject.GetRequiredComponentInChildren<RocketTarget>();
        base.Initialise();
    }

    public override void Activate(ProjectileActivationArgs activationArgs)
    {
        Stats = activationArgs.ProjectileStats;
        MaxVelocity = new StaticVelocityProvider(Stats.MaxVelocityInMPerS);
        base.Activate(activationArgs);

        _parentCruiser = MissileHijack.ResolveParentCruiser(Parent);
        if (Parent is not null)
            _rocketTarget.Initialise(Parent.Faction, Body, this);
        _rocketTarget.SceneObject.IsActive = Parent is not null;
        Missile.IsEnabled = true;
        if (FactoryProvider.Role.IsSimulating)
            BeginSteering(activationArgs);
    }

    public bool TryHijackToParentCruiser(ITarget hacker)
    {
        if (!_parentCruiser.IsAlive() || hacker.Faction == _parentCruiser.Faction || Target == _parentCruiser)
            return false;

        TurnAgainst(MissileHijack.CreateReturnFireFilter(_parentCruiser));
        _rocketTarget.ReassignFaction(hacker.Faction);
        FlyAt(_parentCruiser);
        return true;
    }

    protected abstract void BeginSteering(ProjectileActivationArgs activationArgs);

    /// <summary>For the rest of this flight nothing sees it or shoots it down.</summary>
    protected void LeaveSight() => _rocketTarget.EndFlight();

    /// <summary>Takes a new target and steers for it from here.</summary>
    protected abstract void FlyAt(ITarget target);

    protected override void OnFlightEnded()
    {
        LeaveSight();
        Target = null;
    }

    protected override void OnImpactCleanUp()
    {
        base.OnImpactCleanUp();
        Missile.IsEnabled = false;
    }
}

/// <summary>The part of a missile or rocket that can be seen and shot down. It lies on a box below the projectile.</summary>
public sealed class RocketTarget(float maxHealth) : Target(maxHealth)
{
    private Body _rigidBody = null!;

    public override TargetType TargetType => TargetType.Rocket;

    public override TargetValue TargetValue => TargetValue.High;

    public override Vector2 Velocity => _rigidBody.Velocity;

    public override Vector2 Size => SceneObject.GetRequiredComponent<BoxShape>().Size;

    public ProjectileControllerBase ParentProjectile { get; private set; } = null!;

    /// <summary>Begins a flight, undamaged.</summary>
    public void Initialise(Faction faction, Body rigidBody, ProjectileControllerBase parentProjectile)
    {
        BeginNextLife();
        SetHealthToMax();
        Faction = faction;
        _rigidBody = rigidBody;
        ParentProjectile = parentProjectile;
    }

    /// <summary>Goes with its projectile, however that has ended.</summary>
    public void EndFlight()
    {
        SceneObject.IsActive = false;
        Withdraw();
    }

    public void ReassignFaction(Faction faction)
    {
        Faction = faction;

        // Detectors judge a target when it enters, so it has to leave and come again.
        SceneObject.IsActive = false;
        SceneObject.IsActive = true;
    }

    protected override void InternalDestroy()
    {
        Logging.Log(Tags.MISSILE, $"[MISSILE_DESPAWN] {ParentProjectile.SceneObject.Name} INTERCEPTED (missile shot down)");
        ParentProjectile.DestroyByIntercept();
    }
}

/// <summary>The rules for turning missiles against those who fired them.</summary>
public static class MissileHijack
{
    // A hijacked rocket climbs a little at least, or it would turn on the spot.
    private const float LeastClimbInM = 0.5f;

    private static readonly TargetType[] ParentCruiserHitTypes = [TargetType.Cruiser, TargetType.Buildings];

    /// <param name="target">What the hacker aims at.</param>
    public static bool TryHijack(ITarget? target, ITarget? hacker) =>
        hacker is not null
        && target is RocketTarget { ParentProjectile: IHijackableProjectile projectile }
        && projectile.TryHijackToParentCruiser(hacker);

    /// <summary>The cruiser that the shooter is or belongs to.</summary>
    public static ICruiser? ResolveParentCruiser(ITarget? parent) => parent switch
    {
        ICruiser cruiser => cruiser,
        IBuildable buildable => buildable.ParentCruiser,
        _ => null,
    };

    public static ITargetFilter CreateReturnFireFilter(ITarget parentCruiser) =>
        new FactionAndTargetTypeFilter(parentCruiser.Faction, ParentCruiserHitTypes);

    /// <summary>The height in the world at which a rocket flies back.</summary>
    public static float CruisingAltitudeAbove(float configuredAltitudeInM, float currentAltitudeInM) =>
        MathF.Max(configuredAltitudeInM, currentAltitudeInM + LeastClimbInM);
}
