namespace Ironwake.Online;

/// <summary>Where the values of <see cref="IRemoteConfig"/> come from.</summary>
public enum ConfigOrigin
{
    Default,

    /// <summary>An earlier fetch.</summary>
    Cached,
    Remote,
}
