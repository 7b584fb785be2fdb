namespace Ironwake.Data.RemoteConfiguration;

/// <summary>"GAME_CONFIG": replaces the numbers by which battles pay.</summary>
public sealed record GameConfig(IReadOnlyDictionary<string, int>? GameConfigs);
