/*
 * Flies a nuke in two stages. Activate stores the stats and target and shows the sprite, but sets
 * no movement controller, so nothing steers yet. Launch needs those stats, so it must come after
 * Activate; it installs the controller that follows the nuke's route.
 */
using Ironwake.Buildables;
using Ironwake.Engine.Drawing;
using Ironwake.Movement.Velocity;
using Ironwake.Targets;

namespace Ironwake.Projectiles;

/// <summary>Waits in its silo until it is launched. Nothing shoots it down.</summary>
public sealed class NukeController : ProjectileWithTrail, ITargetProvider
{
    private ProjectileStats _nukeStats = null!;

    public required SpriteRenderer NukeSprite { get; init; }

    public ITarget? Target { get; private set; }

    public override void Activate(ProjectileActivationArgs activationArgs)
    {
        _nukeStats = activationArgs.ProjectileStats;
        Target = activationArgs.Target;
        base.Activate(activationArgs);
        // An earlier impact hid the sprite, and a pooled nuke flies again.
        NukeSprite.IsEnabled = true;
    }

    public void Launch() => MovementController = new RocketMovementController(
        Body,
        new StaticVelocityProvider(_nukeStats.MaxVelocityInMPerS),
        this,
        _nukeStats.CruisingAltitudeInM,
        FlightPointsProviderFactory.NukeFlightPointsProvider);

    protected override void OnImpactCleanUp()
    {
        base.OnImpactCleanUp();
        NukeSprite.IsEnabled = false;
    }
}
