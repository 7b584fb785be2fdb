namespace Ironwake.Engine.Network;

/// <summary>What came of asking for a scene for all.</summary>
public enum SceneLoadStatus
{
    Started,
    NotTheHost,
    SceneManagementOff,

    /// <summary>It is none of <see cref="NetConfig.Scenes"/>.</summary>
    UnknownScene,

    /// <summary>Not everybody has the last one yet.</summary>
    StillLoading,
}
