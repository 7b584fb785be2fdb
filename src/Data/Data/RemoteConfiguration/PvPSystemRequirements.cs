namespace Ironwake.Data.RemoteConfiguration;

/// <summary>The least that a device needs for online battles.</summary>
/// <param name="MinCPUFreq">In MHz.</param>
public sealed record PvPSystemRequirements(int MinCPUCores, int MinCPUFreq, int MaxLatency);
