using Ironwake.Data.Models.PrefabKeys;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>What every Gauntlet run starts with.</summary>
public static class GauntletConstants
{
    public const int StartingCredits = 50;
    public const int StartingHullMaxHp = 3500;

    /// <summary>The first cards of the deck are the hand.</summary>
    public const int VisibleHandSize = 5;

    public static HullKey StartingHull => Hulls.Trident;

    public static IReadOnlyList<BuildingKey> StarterDeckBuildings { get; } =
    [
        Buildings.CreditGenerator2, Buildings.DroneStation, Buildings.AirTurret, Buildings.ShipTurret,
        Buildings.Artillery,
    ];

    public static IReadOnlyList<UnitKey> StarterDeckUnits { get; } = [Units.AttackBoat, Units.AttackBoat];
}
