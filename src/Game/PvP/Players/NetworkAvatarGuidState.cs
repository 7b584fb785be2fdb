using Ironwake.Engine.Network;

namespace Ironwake.PvP.Players;

/// <summary>Which avatar a player has, on every device.</summary>
public sealed class NetworkAvatarGuidState : NetComponent
{
    public NetVar<NetworkGuid> AvatarGuid { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(AvatarGuid);
}
