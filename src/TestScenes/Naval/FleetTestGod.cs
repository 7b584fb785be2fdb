using Ironwake.Buildables.Units.Ships;
using Ironwake.Data.Settings;

namespace Ironwake.Scenes.Test.Naval;

/// <summary>Two real cruisers, and ships that fight for the one on whose half of the sea they begin.</summary>
internal sealed class FleetTestGod : TestGodBase
{
    public required Cruiser LeftCruiser { get; init; }
    public required Cruiser RightCruiser { get; init; }
    public required IReadOnlyList<IUnit> Ships { get; init; }

    /// <summary>A boss that lurks wakes up at the first hit.</summary>
    public void Provoke() => RightCruiser.SceneObject.GetComponentInChildren<ShipController>()?.TakeDamage(1, null);

    protected override void Setup(Helper helper)
    {
        (BuildableInitialisationArgs left, BuildableInitialisationArgs right) = helper.SetupCruisers(LeftCruiser, RightCruiser);
        _ = new CruiserDeathManager(LeftCruiser, RightCruiser);
        RightCruiser.AdjustStatsByDifficulty(Difficulty.Normal);
        foreach (IUnit ship in Ships)
            Begin(ship, ship.Position.X < 0 ? left : right);
    }
}
