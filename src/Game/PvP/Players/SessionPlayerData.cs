using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Network;

namespace Ironwake.PvP.Players;

/// <summary>What a host remembers of a player, for when they come back.</summary>
public record struct SessionPlayerData(
    ulong ClientID, string PlayerName, NetworkGuid AvatarNetworkGuid, int CurrentHitPoints = 0, bool IsConnected = false, bool HasCharacterSpawned = false)
    : ISessionRecord
{
    public const int NoPlayerNumber = -1;

    public static SessionStore<SessionPlayerData> Store { get; } = new();

    public int PlayerNumber { get; set; } = NoPlayerNumber;

    public Vector3 PlayerPosition { get; set; }

    public Rotation PlayerRotation { get; set; }

    public void Reinitialize() => HasCharacterSpawned = false;
}
