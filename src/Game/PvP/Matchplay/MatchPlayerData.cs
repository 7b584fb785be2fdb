using Ironwake.Cruisers;
using Ironwake.Data.Models;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Matchplay;

/// <summary>One player in the match record. All but the ready flag is written before the guest is let in.</summary>
public sealed class MatchPlayerData
{
    /// <summary>The number of a hull type.</summary>
    public NetVar<int> CruiserID { get; } = new() { CanBe = hull => PlayerChecks.IsHull((HullType)hull) };

    public NetVar<ulong> ClientNetworkId { get; } = new();

    public NetVar<NetworkString> Name { get; } = new() { CanBe = name => name.ToString() == PlayerChecks.CleanName(name) };

    /// <summary>The lifetime destruction score.</summary>
    public NetVar<long> Score { get; } = new() { CanBe = score => score is >= 0 and <= GameModel.MaxDestructionScore };

    public NetVar<NetworkString> CaptainPrefabName { get; } = new() { CanBe = name => name == default || PlayerChecks.IsCaptain(name) };

    public NetVar<float> Rating { get; } = new() { CanBe = rating => rating is >= 0 and <= GameModel.MaxBattleWinScore };

    public NetVar<int> Bodykit { get; } = new() { CanBe = PlayerChecks.IsBodykit };

    public NetVar<int> Bounty { get; } = new() { CanBe = bounty => bounty is >= 0 and <= GameModel.MaxBounty };

    public NetVar<bool> ReadyForBattle { get; } = new();

    internal void Register(NetRegistry registry) =>
        registry.Add(CruiserID, ClientNetworkId, Name, Score, CaptainPrefabName, Rating, Bodykit, Bounty, ReadyForBattle);
}
