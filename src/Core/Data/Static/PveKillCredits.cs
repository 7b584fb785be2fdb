using Ironwake.Buildables;

namespace Ironwake.Data.Static;

/// <summary>The credits that battles against the computer pay for destroyed targets.</summary>
public static class PveKillCredits
{
    private const int PerBuildable = 10;
    private const int PerHull = 80;
    private const int MostOfABattle = 2000;

    public static int For(TargetType type) => type switch
    {
        TargetType.Aircraft or TargetType.Ships or TargetType.Buildings => PerBuildable,
        TargetType.Cruiser => PerHull,
        _ => 0,
    };

    /// <summary>Bends a battle's running total towards the most that a battle pays.</summary>
    public static int ApplySoftCap(int raw)
    {
        if (raw < 1)
            return 0;

        double capped = MostOfABattle * (1 - Math.Exp(-raw / (double)MostOfABattle));
        return Math.Max(1, (int)Math.Round(capped));
    }
}
