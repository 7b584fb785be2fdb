using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Utils;
using static Ironwake.Data.Static.StaticPrefabKeys;

namespace Ironwake.Gauntlet;

/// <summary>Which hull the boss of a round has: a fixed one in milestone rounds, else one of the round's pool.</summary>
public static class GauntletBossRegistry
{
    private const int FirstRotationRound = 50;
    private const int RoundsPerRotationBoss = 10;

    private static readonly Dictionary<int, HullKey> MilestoneBosses = new()
    {
        [5] = Hulls.Megalodon,
        [10] = Hulls.EndlessWall,
        [15] = Hulls.TekGnosis,
        [20] = Hulls.FortressPrime,
        [25] = Hulls.AlphaSpace,
        [30] = Hulls.EvenNewerSouthWales,
        [40] = Hulls.DerivozaBoss,
    };

    private static readonly HullKey[] Post40Rotation = [Hulls.FortressPrime, Hulls.DerivozaBoss, Hulls.EvenNewerSouthWales];
    private static readonly HullKey[] Band1Pool = [Hulls.Raptor, Hulls.Rockjaw, Hulls.Dozizired];
    private static readonly HullKey[] Band2Pool = [Hulls.Hammerhead, Hulls.Eagle, Hulls.Trident];
    private static readonly HullKey[] Band3Pool = [Hulls.Longbow, Hulls.Megalodon, Hulls.BlackRig];

    public static bool IsMilestoneRound(int round) => FindMilestoneBoss(round) is not null;

    public static string? GetBossHullName(int round) => FindMilestoneBoss(round)?.PrefabName;

    public static bool IsDerivozaRound(int round) => Hulls.DerivozaBoss.Equals(FindMilestoneBoss(round));

    /// <summary>Such a boss is there from the start, and sends no waves ahead.</summary>
    public static bool ShouldUnfurlFromStart(int round) => IsDerivozaRound(round);

    /// <summary>The same however often it is asked.</summary>
    public static HullKey GetBossHullKey(GauntletRunModel run) => GetBossHullKey(run.Round, GauntletSeeds.BossHull(run));

    public static HullKey GetBossHullKey(int round, SeededRandom random) => FindMilestoneBoss(round) ?? PickFromPool(round, random);

    public static HullKey PickFromPool(int round, SeededRandom random) => random.Pick(GauntletEnemyScale.GetBand(round) switch
    {
        0 => Band1Pool,
        1 => Band2Pool,
        _ => Band3Pool,
    });

    public static int GetBossCreditPayout(int round) => round switch
    {
        <= 5 => 250,
        <= 20 => 1000,
        <= 30 => 1500,
        _ => 100 * round - 1500,
    };

    private static HullKey? FindMilestoneBoss(int round) => round >= FirstRotationRound && round % RoundsPerRotationBoss == 0
        ? Post40Rotation[(round - FirstRotationRound) / RoundsPerRotationBoss % Post40Rotation.Length]
        : MilestoneBosses.GetValueOrDefault(round);
}
