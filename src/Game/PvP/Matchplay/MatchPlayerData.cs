using Ironwake.Engine.Network;

namespace Ironwake.PvP.Matchplay;

/// <summary>One player in the match record. All but the ready flag is written before the guest is let in.</summary>
public sealed class MatchPlayerData
{
    /// <summary>The number of a hull type.</summary>
    public NetVar<int> CruiserID { get; } = new();

    public NetVar<ulong> ClientNetworkId { get; } = new();

    public NetVar<NetworkString> Name { get; } = new();

    /// <summary>The lifetime destruction score.</summary>
    public NetVar<long> Score { get; } = new();

    public NetVar<NetworkString> CaptainPrefabName { get; } = new();

    public NetVar<float> Rating { get; } = new();

    public NetVar<int> Bodykit { get; } = new();

    public NetVar<int> Bounty { get; } = new();

    public NetVar<bool> ReadyForBattle { get; } = new();

    internal void Register(NetRegistry registry) =>
        registry.Add(CruiserID, ClientNetworkId, Name, Score, CaptainPrefabName, Rating, Bodykit, Bounty, ReadyForBattle);
}
