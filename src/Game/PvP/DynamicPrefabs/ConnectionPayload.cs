namespace Ironwake.PvP.DynamicPrefabs;

/// <summary>Tells a host which templates a device has registered.</summary>
public sealed record ConnectionPayload(int HashOfDynamicPrefabGUIDs);
