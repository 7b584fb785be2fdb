using Ironwake.Engine.Network;

namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>A player's object on a dedicated server.</summary>
public sealed class Matchplayer : NetComponent
{
    public NetVar<NetworkString> PlayerName { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(PlayerName);
}
