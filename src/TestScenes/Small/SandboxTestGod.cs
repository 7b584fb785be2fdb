namespace Ironwake.Scenes.Test.Small;

/// <summary>An empty sea, to try something out on.</summary>
internal sealed class SandboxTestGod : SceneComponent;
