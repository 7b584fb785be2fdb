namespace Ironwake.Online;

/// <summary>The documents and settings with which a server's operator tunes the game.</summary>
public interface IRemoteConfig
{
    /// <summary>Raised at the end of every fetch.</summary>
    event Action<ConfigOrigin>? Fetched;

    /// <summary>Asks the server for its values. Never fails: the origin tells whose values are read from now on.</summary>
    Task<ConfigOrigin> Fetch();

    string Json(string key, string fallback);

    string Text(string key, string fallback);

    bool Flag(string key, bool fallback);
}
