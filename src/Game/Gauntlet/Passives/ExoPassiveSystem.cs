using Ironwake.Buildables.Boost;

namespace Ironwake.Gauntlet.Passives;

/// <summary>The passive bonuses of one captain. No battle applies them.</summary>
public sealed class ExoPassiveSystem(int captainIndex)
{
    public int CaptainIndex { get; } = captainIndex;

    public ExoPassiveAssignment Assignment { get; } = ExoPassiveCatalog.GetAssignment(captainIndex);

    public static bool IsFireRatePassive(ExoPassiveType type) => type
        is >= ExoPassiveType.ShieldRechargeRate and <= ExoPassiveType.MissileFireRate
        or >= ExoPassiveType.NavalUnitFireRate and <= ExoPassiveType.RocketFireRate;

    public ExoPassiveTier? GetTierForType(ExoPassiveType type) => type switch
    {
        _ when type == Assignment.STier => ExoPassiveTier.S,
        _ when type == Assignment.ATier => ExoPassiveTier.A,
        _ when type == Assignment.BTier => ExoPassiveTier.B,
        _ => null,
    };

    public float GetMultiplier(ExoPassiveType type) => GetTierForType(type) is { } tier ? ExoPassiveCatalog.GetTierMultiplier(tier, type) : 1;

    public void ApplyPassive(ICollection<IBoostProvider> providers, ExoPassiveType type)
    {
        if (GetTierForType(type) is not null && IsFireRatePassive(type))
            providers.Add(new ExoPassiveBoostProvider(GetMultiplier(type)));
    }

    /// <summary>Every passive for a rate goes to all four kinds of boost, whichever it names.</summary>
    public void ApplyToGlobalBoostProviders(GlobalBoostProviders providers)
    {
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
