namespace Ironwake.AI.ThreatMonitors;

/// <summary>A level, and when a threat came to it.</summary>
public sealed record ThreatChangeSnapshot(ThreatLevel ThreatLevel, float ChangeTimeSinceGameStartInS);
