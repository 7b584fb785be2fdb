namespace Ironwake.Effects.Smoke;

/// <summary>The strengths of one kind of smoke.</summary>
public sealed record SmokeLevels(SmokeStatistics Weak, SmokeStatistics Normal, SmokeStatistics Strong)
{
    /// <summary>Nothing for no smoke.</summary>
    public SmokeStatistics? GetStatsForStrength(SmokeStrength strength) => strength switch
    {
        SmokeStrength.None => null,
        SmokeStrength.Weak => Weak,
        SmokeStrength.Normal => Normal,
        SmokeStrength.Strong => Strong,
        _ => throw new ArgumentOutOfRangeException(nameof(strength), strength, null),
    };
}
