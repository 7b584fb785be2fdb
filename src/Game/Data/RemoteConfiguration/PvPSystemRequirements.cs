namespace Ironwake.Data.RemoteConfiguration;

/// <summary>The least that a device needs for online battles.</summary>
public sealed record PvPSystemRequirements(int MinCPUCores, int MaxLatency);
