namespace Ironwake.Gauntlet.Passives;

/// <summary>Which passive bonuses each captain has, and how strong they are.</summary>
public static class ExoPassiveCatalog
{
    public const int ExoCount = 51;

    private static readonly ExoPassiveType[] STierPool = Stretch(ExoPassiveType.CruiserHP, ExoPassiveType.OffensiveBurstSize);
    private static readonly ExoPassiveType[] ATierPool = Stretch(ExoPassiveType.BuildingHP, ExoPassiveType.ShieldGeneratorHP);
    private static readonly ExoPassiveType[] BTierPool = Stretch(ExoPassiveType.NavalUnitHP, ExoPassiveType.DroneRepairSpeed);

    private static readonly Dictionary<int, ExoPassiveAssignment> ManualOverrides = new()
    {
        [0] = new(ExoPassiveType.CruiserHP, ExoPassiveType.UltraHP, ExoPassiveType.NavalUnitFireRate),
        [31] = new(ExoPassiveType.UltraDamage, ExoPassiveType.UltraFireRate, ExoPassiveType.AircraftUnitFireRate),
    };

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

    private static ExoPassiveType[] Stretch(ExoPassiveType first, ExoPassiveType last) =>
        [.. Enum.GetValues<ExoPassiveType>().Where(type => type >= first && type <= last)];
}
