using Ironwake.Data.Models.Gauntlet;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;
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

/// <summary>Keeps the state of a round's boss.</summary>
public sealed class GauntletBossController(GauntletRunModel run)
{
    public GauntletBossState State { get; private set; } =
        GauntletBossRegistry.ShouldUnfurlFromStart(run.Round) ? GauntletBossState.UnfurlingFromStart : GauntletBossState.WaitingForWaves;

    public HullKey BossHull => GauntletBossRegistry.GetBossHullKey(run);

    public bool IsDerivozaBoss => GauntletBossRegistry.IsDerivozaRound(run.Round);

    public void OnFinalWaveComplete()
    {
        if (State == GauntletBossState.WaitingForWaves)
            State = GauntletBossState.AnimatingIn;
    }

    public void OnBossInPosition() => State = GauntletBossState.Stationary;

    public void OnBossActivated() => State = GauntletBossState.Active;

    public void OnBossDestroyed() => State = GauntletBossState.Destroyed;

    public int GetBossCreditPayout() => GauntletBossRegistry.GetBossCreditPayout(run.Round);
}

/// <summary>Where the boss of a round stands.</summary>
public enum GauntletBossState
{
    WaitingForWaves,
    UnfurlingFromStart,
    AnimatingIn,
    Stationary,
    Active,
    Destroyed,
}

/// <summary>An opponent that is made only when the boss is revealed, and never once the battle is over.</summary>
public sealed class GauntletDeferredAi(Func<IManagedDisposable> createAi) : IManagedDisposable
{
    private IManagedDisposable? _inner;
    private bool _isDisposed;

    public bool HasStarted { get; private set; }

    public void Start()
    {
        if (_isDisposed || HasStarted)
            return;

        HasStarted = true;
        _inner = createAi();
    }

    public void DisposeManagedState()
    {
        _isDisposed = true;
        _inner?.DisposeManagedState();
        _inner = null;
    }
}

/// <summary>What a boss builds: the balanced order with guns, and in the early rounds no fog.</summary>
public sealed class GauntletStrategyFactory(int round) : IStrategyFactory
{
    private const int StealthFromRound = 11;

    public static IEnumerable<BuildingKey?> BuildBaseOrder(bool allowStealth) =>
        StaticBuildOrders.Balanced.Select(key => !allowStealth && Buildings.StealthGenerator.Equals(key) ? Buildings.ShieldGenerator : key);

    public Strategy GetAdaptiveStrategy() => new(
        BuildBaseOrder(allowStealth: round >= StealthFromRound),
        [new OffensiveRequest(OffensiveType.Buildings, OffensiveFocus.Low), new OffensiveRequest(OffensiveType.Buildings, OffensiveFocus.High)]);
}
