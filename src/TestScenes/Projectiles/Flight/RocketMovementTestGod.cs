using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>One rocket climbs, crosses and comes down on a building.</summary>
internal sealed class RocketMovementTestGod : FlightTestGod<IBuilding>
{
    private static readonly Vector2 InitialVelocity = new(0, 5);

    public required RocketController Rocket { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Launch(Rocket, InitialVelocity);
    }
}
