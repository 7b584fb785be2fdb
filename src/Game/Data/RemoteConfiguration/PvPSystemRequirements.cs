namespace Ironwake.Data.RemoteConfiguration;

/// <param name="MinCPUFreq">In MHz.</param>
public sealed record PvPSystemRequirements(int MinCPUCores, int MinCPUFreq, int MaxLatency);
