using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Engine;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Projectiles;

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
