using Ironwake.Engine.Network;

namespace Ironwake.PvP.Players;

/// <summary>One player's name, on every device.</summary>
public sealed class NetworkNameState : NetComponent
{
    public NetVar<FixedPlayerName> Name { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(Name);
}
