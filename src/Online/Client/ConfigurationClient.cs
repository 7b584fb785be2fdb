using System.Text.Json;
using Ironwake.Engine;
using Ironwake.Online.Protocol;

namespace Ironwake.Online.Client;

/// <summary>The server's documents and settings. Those of the last fetch answer until the next has ended.</summary>
internal sealed class ConfigurationClient(AccountClient account, ClientFiles files) : IRemoteConfig
{
    /// <summary>The menus ask before their first fetch has ended, and a server that signs players in is most likely open.</summary>
    private static readonly Dictionary<string, string> Defaults = new() { ["PVP_SERVER_AVAILABLE"] = "true" };

    private readonly Lazy<Dictionary<string, string>?> _cached = new(files.ReadConfiguration);
    private Dictionary<string, string>? _fetched;

    public event Action<ConfigOrigin>? Fetched;

    private Dictionary<string, string>? Known => _fetched ?? _cached.Value;

    public async Task<ConfigOrigin> Fetch()
    {
        ConfigOrigin origin = ConfigOrigin.Remote;
        try
        {
            _fetched = await account.Ask(Routes.Configuration, Nothing.Value);
            files.WriteConfiguration(_fetched);
        }
        catch (RequestFailedException exception)
        {
            Log.Warning($"[RemoteConfig] The fetch failed: {exception.Message}");
            origin = Known is null ? ConfigOrigin.Default : ConfigOrigin.Cached;
        }

        Fetched?.Invoke(origin);
        return origin;
    }

    public string Json(string key, string fallback) => (Known ?? Defaults).GetValueOrDefault(key, fallback);

    public string Text(string key, string fallback) => Read<string?>(key) ?? fallback;

    public bool Flag(string key, bool fallback) => Read<bool?>(key) ?? fallback;

    private T? Read<T>(string key)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Json(key, "null"));
        }
        catch (JsonException exception)
        {
            Log.Warning($"[RemoteConfig] Failed to parse {key}. Error: {exception.Message}");
            return default;
        }
    }
}
