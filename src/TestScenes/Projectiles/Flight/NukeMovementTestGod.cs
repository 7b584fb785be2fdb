using Ironwake.Projectiles;

namespace Ironwake.Scenes.Test.Projectiles.Flight;

/// <summary>A nuke without a silo climbs, crosses and comes down on a building.</summary>
internal sealed class NukeMovementTestGod : FlightTestGod<IBuilding>
{
    public required NukeController Nuke { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Launch(Nuke, Vector2.Zero);
        Nuke.Launch();
    }
}
