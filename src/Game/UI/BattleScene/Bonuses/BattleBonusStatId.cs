namespace Ironwake.UI.BattleScene.Bonuses;

/// <summary>What a hull or a perk can improve.</summary>
public enum BattleBonusStatId
{
    ShieldRechargeRate = 0,
    BuildingHP = 1,
    OffensiveFireRate = 2,
    TurretFireRate = 3,
    MissileFireRate = 4,

    AccuracyAllBuilding = 10,
    BuildRateAircraft = 11,
    BuildRateAirFactory = 12,
    BuildRateAllBuilding = 13,
    BuildRateDefense = 14,
    BuildRateDrone = 15,
    BuildRateMast = 16,
    BuildRateOffense = 17,
    BuildRateRocket = 18,
    BuildRateSeaFactory = 19,
    BuildRateShield = 20,
    BuildRateShip = 21,
    BuildRateTactical = 22,
    BuildRateTacticalUltra = 23,
    BuildRateUltra = 24,

    UnitDamage = 40,
    UnitFireRate = 41,
    CruiserHP = 42,
    UnitHP = 43,
    TurretRange = 44,
    TurretDamage = 45,
    DroneRepairSpeed = 46,
    OffensiveDamage = 47,
    UltraDamage = 48,
    UltraFireRate = 49,
    UltraHP = 50,
    ShieldCapacity = 51,
    ShieldGeneratorHP = 52,
    MissileDamage = 53,
    ShellDamage = 54,
    ShellFireRate = 55,

    UnitBurstSize = 70,
    TurretBurstSize = 71,
    OffensiveBurstSize = 72,

    CoinsNow = 80,
    CreditsNow = 81,
    CoinsPerRound = 82,
    CreditsPerRound = 83,
}
