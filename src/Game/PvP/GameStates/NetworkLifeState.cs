using Ironwake.Engine.Network;

namespace Ironwake.PvP.GameStates;

/// <summary>A character's life state, on every device.</summary>
public sealed class NetworkLifeState : NetComponent
{
    public NetVar<LifeState> LifeState { get; } = new();

    protected override void RegisterNetwork(NetRegistry registry) => registry.Add(LifeState);
}
