namespace Ironwake.Buildables.Boost;

/// <summary>What a boost of a whole cruiser speeds up or strengthens. Scripted battles store the numbers.</summary>
public enum BoostType
{
    AccuracyAllBuilding = 2,
    BuildRateAircraft = 100,
    BuildRateAirFactory = 101,
    BuildRateAllBuilding = 102,
    BuildRateDefense = 103,
    BuildRateDrone = 104,
    BuildRateMast = 105,
    BuildRateOffense = 106,
    BuildRateRocket = 107,
    BuildRateSeaFactory = 108,
    BuildRateShield = 109,
    BuildRateShip = 110,
    BuildRateTactical = 111,
    BuildRateTacticalUltra = 112,
    BuildRateUltra = 113,
    FireRateDefense = 203,
    FireRateOffense = 206,
    FireRateRocket = 207,
    HealthAllBuilding = 302,
    RechargeRateShield = 409,
}
