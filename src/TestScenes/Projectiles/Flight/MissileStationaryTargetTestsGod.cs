/*
 * Switches the aircraft to a dummy movement controller before the base setup begins it.
 */
namespace Ironwake.Scenes.Test.Projectiles.Flight;

internal sealed class MissileStationaryTargetTestsGod : MissileTestsGod
{
    protected override void Setup(Helper helper)
    {
        Target.UseDummyMovementController = true;
        base.Setup(helper);
    }
}
