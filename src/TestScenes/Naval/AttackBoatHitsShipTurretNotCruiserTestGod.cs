namespace Ironwake.Scenes.Test.Naval;

/// <summary>A boat's shots reach a turret on the cruiser's deck instead of ending in the hull.</summary>
internal sealed class AttackBoatHitsShipTurretNotCruiserTestGod : ShipStopsForEnemyCruiserTestGod
{
    public required IBuilding ShipTurret { get; init; }
    public required TestTarget Cruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        base.Setup(helper);
        Begin(ShipTurret, Right);
    }
}
