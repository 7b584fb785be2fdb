namespace Ironwake.PvP.DynamicPrefabs;

/// <summary>Tells a refused device which templates it needs.</summary>
public sealed record DisconnectionPayload(DisconnectReason Reason, IReadOnlyList<string> Guids);
