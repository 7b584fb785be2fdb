namespace Ironwake.PvP.Matchplay.Shared;

/// <summary>The named messages of a dedicated server.</summary>
public enum NetworkMessage
{
    LocalClientConnected = 0,
    LocalClientDisconnected = 1,
}
