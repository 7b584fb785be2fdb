using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;
using Ironwake.Utils.Factories;

namespace Ironwake.Projectiles;

/// <summary>A projectile that steers itself. It can be shot down, and turned against those who fired it.</summary>
public abstract class GuidedProjectile : ProjectileWithTrail, ITargetProvider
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

    /// <summary>Turns it against the cruiser that fired it.</summary>
    /// <returns>False when it is the hacker's own side's, is on its way back already, or has nowhere to return to.</returns>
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
