/*
 * Drops the placed shells and shoots down an aircraft once it is complete, so that all of them
 * fall into the sea.
 */
using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Projectiles;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test.Effects.Splash;

/// <summary>Shells and a downed aircraft fall into the sea.</summary>
internal sealed class SeaSplashTestGod : TestGodBase
{
    private static readonly ProjectileStats Falling = new() { GravityScale = 1 };

    public required TestAircraftController Aircraft { get; init; }

    protected override void Setup(Helper helper)
    {
        // Damage of full health destroys it whatever health it has.
        Begin(Aircraft).CompletedBuildable += (_, _) => Aircraft.TakeDamage(Aircraft.MaxHealth, damageSource: null);
        foreach (ProjectileController shell in All<ProjectileController>())
        {
            shell.Initialise();
            // With no starting velocity, the gravity scale in Falling alone brings the shell down
            // from where it was placed.
            shell.Activate(new ProjectileActivationArgs(
                shell.Position, Falling, Vector2.Zero, StandIn.For<ITargetFilter>(), StandIn.For<ITarget>()));
        }
    }
}
