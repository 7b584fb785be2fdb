namespace Ironwake.Scenes.BattleScene.Scripts;

/// <summary>How far to the right of their place and above it several units are scattered, in metres.</summary>
public readonly record struct SpawnArea(float Width, float Height);
