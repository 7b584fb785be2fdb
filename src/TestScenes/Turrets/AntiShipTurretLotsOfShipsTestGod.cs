/*
 * Pits a ship factory of the left side against all turrets, which fight for the right, and counts
 * the left side's losses.
 */
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Buildings.Turrets;

namespace Ironwake.Scenes.Test.Turrets;

/// <summary>A factory sends one ship after the other against the turrets.</summary>
internal sealed class AntiShipTurretLotsOfShipsTestGod : TestGodBase
{
    public required IFactory Factory { get; init; }
    public required UnitKey Ship { get; init; }
    public int NumOfShipsSunk { get; private set; }

    protected override void Setup(Helper helper)
    {
        Factory.ProduceWhenComplete(Ship);
        // Subscribed before construction starts, so that no loss is missed. Whatever unit the left
        // cruiser's monitor reports is counted.
        Left.ParentCruiser.UnitMonitor.UnitDestroyed += (_, _) => NumOfShipsSunk++;
        Begin(Factory, Left);
        foreach (TurretController turret in All<TurretController>())
            Begin(turret, Right);
    }
}
