using System.Numerics;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Projectiles;

/// <summary>A projectile that goes back to its pool only when its trail has faded.</summary>
public abstract class ProjectileWithTrail : ProjectileControllerBase
{
    private Shape _collider = null!;
    private IProjectileTrail _trail = null!;
    private DelayedCall? _fading;
    private Action? _leaveScene;

    protected virtual float TrailLifetimeInS => 10;

    public override void Initialise()
    {
        _collider = SceneObject.GetRequiredComponent<Shape>();
        _trail = SceneObject.GetRequiredComponentInChildren<IProjectileTrail>();
        _trail.Initialise();
        base.Initialise();
    }

    public override void Activate(ProjectileActivationArgs activationArgs)
    {
        base.Activate(activationArgs);
        _collider.IsEnabled = true;
        _trail.ShowAllEffects();
    }

    public override void DestroyProjectile()
    {
        if (!IsActiveAndAlive)
            return;

        Fate = ProjectileFate.Exploded;
        ShowExplosion();
        EndFlight();
        OnImpactCleanUp();
        _fading = CallAfter(TrailLifetimeInS, _leaveScene ??= LeaveScene);
    }

    /// <summary>Leaves nothing but the fading trail.</summary>
    protected virtual void OnImpactCleanUp()
    {
        Body.Velocity = Vector2.Zero;
        Body.GravityScale = 0;
        _collider.IsEnabled = false;
        _trail.HideEffects();
    }

    protected override void LeaveScene()
    {
        // It can be removed while it fades, and must not come back to its pool twice.
        _fading?.Cancel();
        base.LeaveScene();
    }
}

/// <summary>A bomb, which falls from where it was dropped.</summary>
public sealed class BombController : ProjectileWithTrail
{
    protected override float TrailLifetimeInS => 3;
}
