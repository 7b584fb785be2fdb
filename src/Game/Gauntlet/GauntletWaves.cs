using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>
/// What the waves of a round hold. A slot is a unit's place in its wave. The first wave begins with a treasure carrier
/// and the last has one in its second-to-last slot; all other units are combat units.
/// </summary>
public static class GauntletWaveComposition
{
    public const float InitialDelayS = 5;
    public const float SpawnIntervalS = 4.5f;
    public const float BetweenWaveDelayS = 9;
    public const float SpawnXMin = 48;
    public const float SpawnXMax = 62;
    public const float AirSpawnYMin = 4;
    public const float AirSpawnYMax = 6;

    private const int AttackBoatOnlyThroughRound = 10;
    private const int DestroyerFromRound = 21;
    private const int HeavierAirMixFromRound = 20;
    private const int UnitsPerAircraft = 3;
    private const int StratBomberFromRound = 10;
    private const int StratBomberLikelyFromRound = 20;
    private const float StratBomberChanceAtUnlock = 0.1f;
    private const float StratBomberChanceAtLikely = 0.6f;
    private const float StratBomberChancePerLateRound = 0.01f;
    private const float StratBomberChanceCap = 0.75f;
    private const int Round1CombatUnits = 22;
    private const int ExtraCombatUnitsPerRound = 2;
    private const int MinWaves = 5;
    private const int MaxWaves = 8;
    private const int MinCombatUnitsInWave = 3;
    private const int Round1CombatCap = 5;
    private const int RoundsPerHigherCap = 8;

    private static readonly (UnitKey Key, int FromRound)[] AirPool =
    [
        (Units.SteamCopter, 1), (Units.Gunship, 5), (Units.Bomber, 8), (Units.Fighter, 8), (Units.MissileFighter, 12), (Units.Broadsword, 15),
    ];

    public static IReadOnlyList<UnitKey> LootAircraft { get; } = [Units.LootBumblebee, Units.LootChinook, Units.LootDragonfly];

    public static int GetWaveCountForRound(int round) => Math.Min(MinWaves + GauntletEnemyScale.GetBand(round), MaxWaves);

    public static int GetCombatUnitsInRound(int round) => Round1CombatUnits + ExtraCombatUnitsPerRound * Math.Max(0, round - 1);

    public static int GetCombatCapForRound(int round) => Round1CombatCap + Math.Max(0, round - 1) / RoundsPerHigherCap;

    /// <summary>Later waves fill first. Once all have reached the cap, it rises by one.</summary>
    public static int[] DistributeCombatUnits(int total, int waves, int cap)
    {
        int[] counts = [.. Enumerable.Repeat(MinCombatUnitsInWave, waves)];
        for (int left = total - counts.Sum(); left > 0; cap++)
        {
            for (int wave = waves - 1; wave >= 0; wave--)
            {
                int added = Math.Clamp(cap - counts[wave], 0, left);
                counts[wave] += added;
                left -= added;
            }
        }

        return counts;
    }

    public static int GetCombatUnitsInWave(int round, int waveIndex) =>
        DistributeCombatUnits(GetCombatUnitsInRound(round), GetWaveCountForRound(round), GetCombatCapForRound(round)).ElementAtOrDefault(waveIndex);

    public static int GetUnitsInWave(int round, int waveIndex) =>
        GetCombatUnitsInWave(round, waveIndex) + (waveIndex == 0 || waveIndex == GetWaveCountForRound(round) - 1 ? 1 : 0);

    public static bool IsTreasureSlot(int waveIndex, int slotIndex, int unitsInWave, int totalWaves) =>
        slotIndex == FindTreasureSlot(waveIndex, unitsInWave, totalWaves);

    /// <summary>The place among the wave's combat units; -1 for a treasure carrier.</summary>
    public static int GetCombatSlotIndex(int waveIndex, int slotIndex, int unitsInWave, int totalWaves)
    {
        int? treasureSlot = FindTreasureSlot(waveIndex, unitsInWave, totalWaves);
        if (slotIndex == treasureSlot)
            return -1;
        return slotIndex > treasureSlot ? slotIndex - 1 : slotIndex;
    }

    /// <summary>A wave of two or more always has a ship.</summary>
    public static int GetAirUnitsInWave(int round, int combatUnits)
    {
        int wanted = round <= AttackBoatOnlyThroughRound ? 1 : Math.Max(round < HeavierAirMixFromRound ? 1 : 2, combatUnits / UnitsPerAircraft);
        return Math.Min(wanted, combatUnits > 1 ? combatUnits - 1 : combatUnits);
    }

    /// <summary>Each aircraft flies in the middle of an equal stretch of its wave.</summary>
    public static bool IsAirSlot(int round, int combatSlot, int combatUnits)
    {
        int aircraft = GetAirUnitsInWave(round, combatUnits);
        return Enumerable.Range(0, aircraft).Any(stretch => combatSlot == (2 * stretch + 1) * combatUnits / (2 * aircraft));
    }

    public static UnitKey GetUnitKeyForSpawn(int round, int waveIndex, int slotIndex, int unitsInWave, SeededRandom random)
    {
        int combatSlot = GetCombatSlotIndex(waveIndex, slotIndex, unitsInWave, GetWaveCountForRound(round));
        if (combatSlot < 0)
            return PickTreasureCarrier(random);
        return IsAirSlot(round, combatSlot, GetCombatUnitsInWave(round, waveIndex)) ? PickAircraft(round, random) : GetUnitKeyForRound(round);
    }

    /// <summary>Half of them fly.</summary>
    public static UnitKey PickTreasureCarrier(SeededRandom random) => random.Next(2) == 1 ? random.Pick(LootAircraft) : Units.TreasureShip;

    public static bool IsTreasureCarrier(UnitKey key) => key.Equals(Units.TreasureShip) || LootAircraft.Contains(key);

    public static UnitKey PickAircraft(int round, SeededRandom random) =>
        random.NextDouble() < GetStratBomberChance(round) ? Units.StratBomber : random.Pick(GetAircraftPoolForRound(round));

    public static float GetStratBomberChance(int round) => round switch
    {
        < StratBomberFromRound => 0,
        < StratBomberLikelyFromRound => StratBomberChanceAtUnlock
            + (StratBomberChanceAtLikely - StratBomberChanceAtUnlock) * (round - StratBomberFromRound) / (StratBomberLikelyFromRound - StratBomberFromRound),
        _ => Math.Min(StratBomberChanceAtLikely + StratBomberChancePerLateRound * (round - StratBomberLikelyFromRound), StratBomberChanceCap),
    };

    public static IReadOnlyList<UnitKey> GetAircraftPoolForRound(int round) =>
        [.. AirPool.Where(aircraft => aircraft.FromRound <= Math.Max(1, round)).Select(aircraft => aircraft.Key)];

    /// <summary>The round's kind of ship.</summary>
    public static UnitKey GetUnitKeyForRound(int round) => round switch
    {
        <= AttackBoatOnlyThroughRound => Units.AttackBoat,
        < DestroyerFromRound => Units.Frigate,
        _ => Units.Destroyer,
    };

    public static float EstimatePreBossDurationS(int round)
    {
        int waves = GetWaveCountForRound(round);
        int units = Enumerable.Range(0, waves).Sum(wave => GetUnitsInWave(round, wave));
        return InitialDelayS + SpawnIntervalS * (units - waves) + BetweenWaveDelayS * (waves - 1);
    }

    private static int? FindTreasureSlot(int waveIndex, int unitsInWave, int totalWaves)
    {
        if (waveIndex == 0)
            return 0;
        return waveIndex == totalWaves - 1 && unitsInWave > 1 ? unitsInWave - 2 : null;
    }
}

/// <summary>Counts the waves of one battle.</summary>
public sealed class GauntletWaveDirector(GauntletRunModel run)
{
    private float _intraWaveProgress;

    public int TotalWaves { get; } = GauntletWaveComposition.GetWaveCountForRound(run.Round);

    public int WavesCompleted { get; private set; }

    public int WavesRemaining => TotalWaves - WavesCompleted;

    public bool FinalWaveSpawned => WavesRemaining <= 0;

    public bool BossTriggered { get; private set; }

    public bool ShouldSpawnBossNow => FinalWaveSpawned && !BossTriggered;

    public float Progress01 => Math.Min(1, (WavesCompleted + _intraWaveProgress) / TotalWaves);

    public void SetIntraWaveProgress(float progress01) => _intraWaveProgress = Math.Clamp(progress01, 0, 1);

    public void OnWaveUnitSpawned(bool isLastUnitInWave)
    {
        if (!isLastUnitInWave)
            return;

        _intraWaveProgress = 0;
        WavesCompleted++;
    }

    public void TriggerBoss() => BossTriggered = true;

    public float GetScaledUnitHp(float baseHp) => GauntletEnemyScale.ScaleStat(baseHp, run.Round);

    public float GetScaledUnitDamage(float baseDamage) => GauntletEnemyScale.ScaleStat(baseDamage, run.Round);
}

/// <summary>Puts the units of the waves into the battle, complete, somewhere beyond the boss's berth.</summary>
public sealed class GauntletEnemyWaveSpawner(Cruiser aiCruiser, SeededRandom random, GauntletWaveDirector waveDirector)
{
    /// <summary>
    /// Of a unit's usual health, in the first round. A wave sends a boat every few seconds, several times what a factory
    /// does, and meets a single turret: at full health no first round can be won, however cheap the cards are.
    /// </summary>
    private const float HealthShare = 0.25f;

    public void Spawn(UnitKey key)
    {
        IBuildableWrapper<IUnit> template = PrefabFactory.GetUnitWrapperPrefab(key);
        Vector2 place = new(
            Between(GauntletWaveComposition.SpawnXMin, GauntletWaveComposition.SpawnXMax),
            key.UnitCategory == UnitCategory.Aircraft
                ? Between(GauntletWaveComposition.AirSpawnYMin, GauntletWaveComposition.AirSpawnYMax)
                : Constants.WATER_LINE + template.Buildable.YSpawnOffset);
        Unit unit = GauntletWaveComposition.IsTreasureCarrier(key)
            ? ReadyUnits.LaunchCopy((Unit)PrefabFactory.CreateUnit(template), place, aiCruiser)
            : ReadyUnits.Launch(template.Buildable, place, aiCruiser);
        unit.OverrideMaxHealthAndFill(waveDirector.GetScaledUnitHp(HealthShare * unit.MaxHealth));
    }

    private float Between(float min, float max) => (float)(min + (max - min) * random.NextDouble());
}
