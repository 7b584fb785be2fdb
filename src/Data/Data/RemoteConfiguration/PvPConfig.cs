namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"PVP_CONFIG": replaces what online battles cost and pay.</summary>
public sealed record PvPConfig(IReadOnlyList<Arena>? Arenas);
