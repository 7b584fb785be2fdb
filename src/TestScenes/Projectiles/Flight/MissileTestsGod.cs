using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>Every missile of the scene sets out up and to the right, wherever the aircraft is.</summary>
internal abstract class MissileTestsGod : FlightTestGod<TestAircraftController>
{
    private static readonly Vector2 InitialVelocity = new(5, 5);

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        foreach (MissileController missile in All<MissileController>())
            Launch(missile, InitialVelocity);
    }
}
