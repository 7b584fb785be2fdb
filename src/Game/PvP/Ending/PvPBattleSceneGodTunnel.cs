using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Network;
using Ironwake.PostBattleScreen;
using Ironwake.PvP.Matchplay;

namespace Ironwake.PvP.Ending;

/// <summary>
/// Carries the end of the battle from the host to the guest, and keeps the figures of the player at this device until
/// the next battle.
/// </summary>
public sealed class PvPBattleSceneGodTunnel : NetComponent
{
    private NetCall<Verdict>? _completeBattle;

    /// <summary>What the results will show as this player's work.</summary>
    public static DestructionTally Figures { get; set; } = DestructionTally.Nothing;

    public static HullType PlayerACruiserType { get; set; }

    public static HullType PlayerBCruiserType { get; set; }

    public static HullType EnemyCruiserType { get; set; }

    /// <summary>The relay has said that the other side is gone. A player whose own link breaks never hears that.</summary>
    public static bool OpponentQuit { get; set; }

    public static Disconnection IsDisconnected { get; set; }

    /// <summary>What this player has paid to fight here.</summary>
    public static BattleReward Fee { get; set; }

    /// <summary>Nothing until the battle is being set up.</summary>
    public PvPBattleCompletionHandler? BattleCompletionHandler { get; set; }

    public static void ResetMatchState()
    {
        Figures = DestructionTally.Nothing;
        PlayerACruiserType = PlayerBCruiserType = EnemyCruiserType = default;
        (OpponentQuit, IsDisconnected, Fee) = (false, Disconnection.None, default);
        PvPDestructionRecap.Clear();
    }

    /// <summary>The host's end of the battle. The guest is told first, so that nothing here can keep the result from it.</summary>
    /// <param name="wasPlayerVictory">Player A has won.</param>
    /// <param name="left">What player A has destroyed.</param>
    /// <param name="right">What player B has destroyed.</param>
    public void CompleteBattle(bool wasPlayerVictory, DestructionTally left, DestructionTally right)
    {
        if (IsGuest)
        {
            Log.Information("Client Complete Battle");
            return;
        }

        Log.Information($"SERVER Complete Battle is Victory {wasPlayerVictory}");
        Log.Information($"CRUISERS DESTROYED LEFT: {left.Cruiser.Count}");
        Log.Information($"CRUISERS DESTROYED RIGHT: {right.Cruiser.Count}");
        Figures = left;
        _completeBattle?.Send(new Verdict(!wasPlayerVictory, right.TimeInS, [.. right.Categories]));
        BattleCompletionHandler?.CompleteBattle(wasPlayerVictory, Figures.Total);
    }

    protected override void OnCreated() => ResetMatchState();

    protected override void RegisterNetwork(NetRegistry registry) => _completeBattle = registry.ToGuests<Verdict>(CompleteBattleClientRpc);

    private void CompleteBattleClientRpc(Verdict verdict)
    {
        if (!verdict.CanBeTrue())
            throw new NetProtocolException("The battle's figures can't be true.");
        if (BattleCompletionHandler is not { } completion)
            throw new NetProtocolException("The battle can't end before it has been set up.");
        if (completion.IsCompleted)
            return;

        Figures = new DestructionTally(verdict.Categories, verdict.LevelTimeInSeconds);
        Log.Information(
            $"Complete Battle Client RPC WasVictory: {verdict.WasVictory} destructionScore {Figures.Total} LevelTime: {verdict.LevelTimeInSeconds}");
        completion.CompleteBattle(verdict.WasVictory, Figures.Total);
    }
}

/// <summary>What the host tells the guest when a cruiser is lost: the guest's own result and figures.</summary>
/// <param name="Categories">As in <see cref="DestructionTally"/>.</param>
public sealed record Verdict(bool WasVictory, float LevelTimeInSeconds, (long Count, long Value)[] Categories)
{
    /// <summary>The figures go into the guest's saved game, and a sunk cruiser earns the prize.</summary>
    public bool CanBeTrue() =>
        LevelTimeInSeconds is >= 0 and <= MatchFigures.LargestFigure
        && Categories.Length == DestructionTally.Types.Count
        && Categories.All(category => IsFigure(category.Count) && IsFigure(category.Value))
        && Categories[(int)TargetType.Cruiser].Value > 0 == WasVictory;

    private static bool IsFigure(long figure) => figure is >= 0 and <= MatchFigures.LargestFigure;
}

/// <summary>Which side a device has lost sight of.</summary>
public enum Disconnection
{
    None,

    /// <summary>The guest has lost the host.</summary>
    PlayerA,

    /// <summary>The host has lost the guest.</summary>
    PlayerB,
}
