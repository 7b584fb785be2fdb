using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.PostBattleScreen;

namespace Ironwake.PvP.Ending;

/// <summary>The tunnel's figures as they stood at the end of an online battle, and what they have paid. The results take them, once.</summary>
public sealed record PvPDestructionRecap
{
    /// <summary>A battle of at most so many seconds is no match: it pays nothing, and its fee is given back.</summary>
    public const float ShortBattleInS = 60;

    private static readonly PvPDestructionRecap Empty = new();

    /// <summary>All noughts without a snapshot.</summary>
    public static PvPDestructionRecap Current { get; private set; } = Empty;

    public static bool HasSnapshot => !ReferenceEquals(Current, Empty);

    /// <summary>For the player at this device.</summary>
    public bool WasVictory { get; init; }

    public DestructionTally Figures { get; init; } = DestructionTally.Nothing;

    /// <summary>What the battle has added to the lifetime destruction.</summary>
    public long DestructionScore { get; init; }

    public Disconnection IsDisconnected { get; init; }

    public bool OpponentQuit { get; init; }

    public BattleReward Fee { get; init; }

    public HullType PlayerACruiserType { get; init; }

    public HullType PlayerBCruiserType { get; init; }

    public HullType EnemyCruiserType { get; init; }

    public long Score => BattleReward.CalculateScore(Math.Max(ShortBattleInS, Figures.TimeInS), Figures.Total);

    public static bool IsShort(float battleTimeInS) => battleTimeInS <= ShortBattleInS;

    public static void CaptureFromTunnel(bool wasVictory, long destructionScore = 0)
    {
        Current = new PvPDestructionRecap
        {
            WasVictory = wasVictory,
            Figures = PvPBattleSceneGodTunnel.Figures,
            DestructionScore = destructionScore,
            IsDisconnected = PvPBattleSceneGodTunnel.IsDisconnected,
            OpponentQuit = PvPBattleSceneGodTunnel.OpponentQuit,
            Fee = PvPBattleSceneGodTunnel.Fee,
            PlayerACruiserType = PvPBattleSceneGodTunnel.PlayerACruiserType,
            PlayerBCruiserType = PvPBattleSceneGodTunnel.PlayerBCruiserType,
            EnemyCruiserType = PvPBattleSceneGodTunnel.EnemyCruiserType,
        };

        IReadOnlyList<(long Count, long Value)> destroyed = Current.Figures.Categories;
        Log.Information(
            $"PvPDestructionRecap captured isDisconnected={(int)Current.IsDisconnected} time={Current.Figures.TimeInS:F1}s "
            + $"air={destroyed[0].Value} ships={destroyed[1].Value} cruiser={destroyed[2].Value} buildings={destroyed[3].Value}");
    }

    public static void Clear() => Current = Empty;

    public BattleReward CalculateRewards()
    {
        if (IsShort(Figures.TimeInS))
            return Fee;

        Arena arena = ArenaFacts.Find(DataProvider.GameModel.GameMap) ?? default;
        BattleReward prize = Figures.Cruiser.Value > 0 ? new BattleReward(arena.PrizeCoins, arena.PrizeCredits) : default;
        return new BattleReward(BattleReward.CalculateCoins(Score) + prize.Coins, BattleReward.CalculateCredits(Figures.Total) + prize.Credits);
    }
}
