namespace Ironwake.Engine.Network;

/// <summary>Who has a scene, after the host has waited for all.</summary>
public sealed record SceneLoadResult(string SceneName, IReadOnlyList<ulong> Completed, IReadOnlyList<ulong> TimedOut);
