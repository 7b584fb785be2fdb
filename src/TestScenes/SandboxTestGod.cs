namespace Ironwake.Scenes.Test;

/// <summary>Directs nothing: for a scene whose things need only be there.</summary>
internal sealed class SandboxTestGod : SceneComponent;
