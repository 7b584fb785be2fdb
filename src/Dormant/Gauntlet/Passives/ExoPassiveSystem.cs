/*
 * Gives a captain three passive bonuses, one per tier, and turns those that concern a rate into
 * boost providers. ExoPassiveCatalog picks the three from an override table or by arithmetic on
 * the captain's index, and sets each tier's strength; ExoPassiveSystem fixes that assignment at
 * construction and answers by bonus type. ApplyToGlobalBoostProviders passes each tier through
 * ApplyPassive, which drops whatever isn't a rate. Pools and type checks are ranges over
 * ExoPassiveType, so moving or inserting an enum member can change captains' bonuses.
 */
using Ironwake.Buildables.Boost;

namespace Ironwake.Gauntlet.Passives;

/// <summary>The passive bonuses of one captain. No battle applies them.</summary>
public sealed class ExoPassiveSystem(int captainIndex)
{
    public int CaptainIndex { get; } = captainIndex;

    public ExoPassiveAssignment Assignment { get; } = ExoPassiveCatalog.GetAssignment(captainIndex);

    /// <summary>
    /// Two runs of the enum count, and the shield recharge rate opens the first. ShieldCapacity to
    /// AircraftUnitHP lie between them and don't count.
    /// </summary>
    public static bool IsFireRatePassive(ExoPassiveType type) => type
        is >= ExoPassiveType.ShieldRechargeRate and <= ExoPassiveType.MissileFireRate
        or >= ExoPassiveType.NavalUnitFireRate and <= ExoPassiveType.RocketFireRate;

    /// <summary>
    /// Null means that the captain lacks this bonus. The catalogue draws its tiers from stretches
    /// that don't overlap, so at most one arm can match.
    /// </summary>
    public ExoPassiveTier? GetTierForType(ExoPassiveType type) => type switch
    {
        _ when type == Assignment.STier => ExoPassiveTier.S,
        _ when type == Assignment.ATier => ExoPassiveTier.A,
        _ when type == Assignment.BTier => ExoPassiveTier.B,
        _ => null,
    };

    /// <summary>
    /// A result of 1 has two sources: a bonus the captain lacks, and a burst bonus, whose gain
    /// GetBurstBonus gives instead.
    /// </summary>
    public float GetMultiplier(ExoPassiveType type) => GetTierForType(type) is { } tier ? ExoPassiveCatalog.GetTierMultiplier(tier, type) : 1;

    public void ApplyPassive(ICollection<IBoostProvider> providers, ExoPassiveType type)
    {
        if (GetTierForType(type) is not null && IsFireRatePassive(type))
            providers.Add(new ExoPassiveBoostProvider(GetMultiplier(type)));
    }

    /// <summary>Every passive for a rate goes to all four kinds of boost, whichever it names.</summary>
    public void ApplyToGlobalBoostProviders(GlobalBoostProviders providers)
    {
        // Captain 1 has UnitDamage, ShieldRechargeRate and RocketFireRate: the first adds nothing,
        // the other two add 1.1 and 1.12 to each of the four collections, eight providers in all.
        // A second call adds them again.
        ICollection<IBoostProvider>[] kinds =
        [
            providers.DefenseFireRateBoostProviders, providers.OffenseFireRateBoostProviders,
            providers.AircraftBoostProviders, providers.ShieldRechargeRateBoostProviders,
        ];
        foreach (ICollection<IBoostProvider> kind in kinds)
        {
            ApplyPassive(kind, Assignment.STier);
            ApplyPassive(kind, Assignment.ATier);
            ApplyPassive(kind, Assignment.BTier);
        }
    }
}

/// <summary>Which passive bonuses each captain has, and how strong they are.</summary>
public static class ExoPassiveCatalog
{
    public const int ExoCount = 51;

    private static readonly ExoPassiveType[] STierPool = Stretch(ExoPassiveType.CruiserHP, ExoPassiveType.OffensiveBurstSize);
    private static readonly ExoPassiveType[] ATierPool = Stretch(ExoPassiveType.BuildingHP, ExoPassiveType.ShieldGeneratorHP);
    private static readonly ExoPassiveType[] BTierPool = Stretch(ExoPassiveType.NavalUnitHP, ExoPassiveType.DroneRepairSpeed);

    /// <summary>
    /// Looked up before the formula, so an entry here replaces all three tiers of its captain.
    /// </summary>
    private static readonly Dictionary<int, ExoPassiveAssignment> ManualOverrides = new()
    {
        [0] = new(ExoPassiveType.CruiserHP, ExoPassiveType.UltraHP, ExoPassiveType.NavalUnitFireRate),
        [31] = new(ExoPassiveType.UltraDamage, ExoPassiveType.UltraFireRate, ExoPassiveType.AircraftUnitFireRate),
    };

    /// <summary>
    /// The pools hold 13, 11 and 7 types. For captain 15, 15 % 13 = 2 gives NavalUnitDamage, 31 %
    /// 11 = 9 gives ShieldCapacity and 47 % 7 = 5 gives RocketFireRate. The paces 2 and 3 share no
    /// factor with 11 and 7, so a walk reaches its whole pool before it repeats; check that again
    /// when a pool's length changes.
    /// </summary>
    public static ExoPassiveAssignment GetAssignment(int captainIndex)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(captainIndex);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(captainIndex, ExoCount);

        // Each pool is walked at a pace of its own, so that neighbours differ in all three.
        return ManualOverrides.TryGetValue(captainIndex, out ExoPassiveAssignment chosen)
            ? chosen
            : new ExoPassiveAssignment(
                STierPool[captainIndex % STierPool.Length],
                ATierPool[(2 * captainIndex + 1) % ATierPool.Length],
                BTierPool[(3 * captainIndex + 2) % BTierPool.Length]);
    }

    /// <summary>
    /// The burst check comes first, so a burst type gets 1 in whatever tier.
    /// </summary>
    public static float GetTierMultiplier(ExoPassiveTier tier, ExoPassiveType type) => IsBurstPassive(type) ? 1 : tier switch
    {
        ExoPassiveTier.S => 1.08f,
        ExoPassiveTier.A => 1.1f,
        ExoPassiveTier.B => IsDroneRepair(type) ? 1.15f : 1.12f,
        _ => throw new ArgumentOutOfRangeException(nameof(tier), tier, null),
    };

    public static bool IsBurstPassive(ExoPassiveType type) => type is >= ExoPassiveType.UnitBurstSize and <= ExoPassiveType.OffensiveBurstSize;

    public static int GetBurstBonus(ExoPassiveType type) => IsBurstPassive(type) ? 1 : 0;

    public static bool IsDroneRepair(ExoPassiveType type) => type == ExoPassiveType.DroneRepairSpeed;

    /// <summary>
    /// Both ends are included, and GetValues sorts by value, so a pool keeps the enum's order.
    /// </summary>
    private static ExoPassiveType[] Stretch(ExoPassiveType first, ExoPassiveType last) =>
        [.. Enum.GetValues<ExoPassiveType>().Where(type => type >= first && type <= last)];
}

/// <summary>What a captain's passive bonus improves. The order counts: each tier is a stretch of it.</summary>
public enum ExoPassiveType
{
    CruiserHP,
    UnitDamage,
    NavalUnitDamage,
    AircraftUnitDamage,
    OffensiveDamage,
    UltraDamage,
    MissileDamage,
    ShellDamage,
    DefenseTurretDamage,
    TurretRange,
    UnitBurstSize,
    DefenseTurretBurstSize,
    OffensiveBurstSize,
    BuildingHP,
    UltraHP,
    UnitHP,
    ShieldRechargeRate,
    OffensiveFireRate,
    DefenseTurretFireRate,
    UltraFireRate,
    UnitFireRate,
    MissileFireRate,
    ShieldCapacity,
    ShieldGeneratorHP,
    NavalUnitHP,
    AircraftUnitHP,
    NavalUnitFireRate,
    AircraftUnitFireRate,
    ShellFireRate,
    RocketFireRate,
    DroneRepairSpeed,
}

/// <summary>The three ranks of a captain's passive bonuses.</summary>
public enum ExoPassiveTier
{
    S,
    A,
    B,
}

/// <summary>The three passive bonuses of one captain.</summary>
public readonly record struct ExoPassiveAssignment(ExoPassiveType STier, ExoPassiveType ATier, ExoPassiveType BTier);

/// <summary>Stands for a passive bonus among a cruiser's boosts. It tells no consumer, so it changes nothing.</summary>
public sealed class ExoPassiveBoostProvider(float boostMultiplier) : IBoostProvider
{
    public float BoostMultiplier { get; } = boostMultiplier;

    public void AddBoostConsumer(BoostConsumer boostConsumer) { }

    public void RemoveBoostConsumer(BoostConsumer boostConsumer) { }
}
