namespace Ironwake.Online;

/// <summary>The entries of a lobby or of one of its members, by key.</summary>
public sealed class LobbyData : Dictionary<string, DataEntry>;
