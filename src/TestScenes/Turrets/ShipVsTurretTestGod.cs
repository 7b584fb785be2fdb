/*
 * Starts a ship for the left side and a turret for the right, which makes them enemies.
 */
namespace Ironwake.Scenes.Test.Turrets;

/// <summary>A duel.</summary>
internal sealed class ShipVsTurretTestGod : TestGodBase
{
    public required IUnit Ship { get; init; }
    public required IBuilding Turret { get; init; }

    protected override void Setup(Helper helper)
    {
        Begin(Ship, Left);
        Begin(Turret, Right);
    }
}
