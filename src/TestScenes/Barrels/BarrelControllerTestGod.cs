/*
 * Aims all barrels of a scene at one fixed point. SetupAsync makes the target and hands each
 * barrel an angle calculator from the subclass, which thereby decides between straight and arcing
 * fire.
 */
using Ironwake.Buildables.Buildings.Turrets.Aiming;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Barrels;

/// <summary>Every barrel of the scene fires at one point, and hits nothing.</summary>
internal abstract class BarrelControllerTestGod : TestGodBase
{
    /// <summary>
    /// Its position is read once, during setup; moving it later doesn't move the target.
    /// </summary>
    public required SceneObject TargetStageObject { get; init; }

    protected override async Task SetupAsync(Helper helper)
    {
        ITarget target = CreateTarget(TargetStageObject.Transform.Position2D);
        foreach (BarrelController barrel in All<BarrelController>())
            await AimAt(barrel, target, angleCalculator: CreateAngleCalculator(barrel.ProjectileStats));
    }

    /// <summary>
    /// Called once per barrel, since an arc depends on that barrel's own projectile.
    /// </summary>
    protected abstract IAngleCalculator CreateAngleCalculator(ProjectileStats projectileStats);

    protected virtual ITarget CreateTarget(Vector2 position) => new NonSceneBehaviourTarget { Position = position };
}

/// <summary>The barrels aim straight.</summary>
internal sealed class TurretBarrelControllerTestGod : BarrelControllerTestGod
{
    protected override IAngleCalculator CreateAngleCalculator(ProjectileStats projectileStats) => new AngleCalculator();
}

/// <summary>The barrels allow for the fall of their shells.</summary>
internal sealed class ArtilleryBarrelControllerTests : BarrelControllerTestGod
{
    /// <summary>
    /// False asks for the flatter of the two arcs that can reach a point.
    /// </summary>
    protected override IAngleCalculator CreateAngleCalculator(ProjectileStats projectileStats) =>
        new GravityAffectedAngleCalculator(projectileStats, useLargerAngle: false);
}
