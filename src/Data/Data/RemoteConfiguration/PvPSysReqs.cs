namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"PVP_REQUIREMENTS": what a device needs for online battles.</summary>
public sealed record PvPSysReqs(PvPSystemRequirements? PvPSystemReqs);
