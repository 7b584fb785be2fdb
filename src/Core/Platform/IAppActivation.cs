namespace Ironwake.Platform;

/// <summary>How the platform starts the game, and hands it links.</summary>
public interface IAppActivation
{
    /// <summary>Raised on the main thread when a link is opened while the game runs.</summary>
    event Action<string>? LinkOpened;

    /// <summary>The link that started the game, where the platform tells it apart from the arguments.</summary>
    string? LaunchLink { get; }

    /// <summary>Whether the game was started as a job that nobody plays.</summary>
    bool IsBatchMode { get; }
}
