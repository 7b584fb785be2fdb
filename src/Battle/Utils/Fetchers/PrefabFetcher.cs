using System.Diagnostics;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Assets;

namespace Ironwake.Utils.Fetchers;

/// <summary>
/// Turns keys into template components. Few templates load at the same time, so that the frames between stay short;
/// the times of all loads are summed for the log.
/// </summary>
public static class PrefabFetcher
{
    internal const int MaxConcurrentLoads = 6;

    private const string RootFolder = "Assets/Resources_moved/";
    private const string FileExtension = ".prefab";

    private static SemaphoreSlim _loadGate = new(MaxConcurrentLoads);
    private static int _numOfLoads;
    private static TimeSpan _assetTime;
    private static TimeSpan _lookupTime;
    private static TimeSpan _staticInitTime;

    /// <summary>The address under which the content registers a key's template.</summary>
    public static string GetAddress(IPrefabKey key) => RootFolder + key.PrefabPath + FileExtension;

    /// <summary>Whether the content has a template for a key.</summary>
    public static bool HasPrefab(IPrefabKey key) => GameHost.Current.Assets.Contains(GetAddress(key));

    /// <summary>Loads a template on a later turn and gives its component of that class.</summary>
    public static async Task<TPrefab> GetPrefabAsync<TPrefab>(IPrefabKey key) where TPrefab : class
    {
        SemaphoreSlim gate = _loadGate;
        await gate.WaitAsync();
        try
        {
            string address = GetAddress(key);
            AssetHandle<Template> load = await GameHost.Current.Assets.LoadAsync<Template>(address).End;
            Template template = load.Result ?? throw new ArgumentException($"Failed to retrieve prefab: {address}", load.Error);
            return FindComponent<TPrefab>(address, template);
        }
        finally
        {
            gate.Release();
        }
    }

    /// <summary>Loads a template inside the call, whatever else is loading. Nothing if it has no such component.</summary>
    public static TPrefab? GetPrefabSync<TPrefab>(IPrefabKey key) where TPrefab : class
    {
        try
        {
            return GameHost.Current.Assets.Load<Template>(GetAddress(key)).Root.GetComponent<TPrefab>();
        }
        catch (UnknownAssetException exception)
        {
            throw new InvalidOperationException($"Failed to load prefab synchronously for key: {key}", exception);
        }
    }

    public static void ResetPerfCounters()
    {
        _numOfLoads = 0;
        _assetTime = TimeSpan.Zero;
        _lookupTime = TimeSpan.Zero;
        _staticInitTime = TimeSpan.Zero;
    }

    /// <summary>Adds the time that a loaded template took to prepare itself.</summary>
    public static void AddStaticInitTime(TimeSpan time) => _staticInitTime += time;

    public static void LogPerfSummary() =>
        Log.Information(
            $"[PERF] PrefabFetcher summary: {_numOfLoads} loads, Assets={_assetTime.TotalMilliseconds:F0}ms, "
            + $"Lookup={_lookupTime.TotalMilliseconds:F0}ms, StaticInit={_staticInitTime.TotalMilliseconds:F0}ms");

    /// <summary>Forgets loads that will never end because their host has gone.</summary>
    internal static void Reset()
    {
        _loadGate = new SemaphoreSlim(MaxConcurrentLoads);
        ResetPerfCounters();
    }

    private static TPrefab FindComponent<TPrefab>(string address, Template template) where TPrefab : class
    {
        long start = Stopwatch.GetTimestamp();
        SceneObject root = template.Root;
        _assetTime += Stopwatch.GetElapsedTime(start);
        _numOfLoads++;

        start = Stopwatch.GetTimestamp();
        TPrefab? prefab = root.GetComponent<TPrefab>();
        _lookupTime += Stopwatch.GetElapsedTime(start);
        return prefab
            ?? throw new ArgumentException(
                $"Prefab does not contain a component of type: {typeof(TPrefab)}.  Addressable key: {address}");
    }
}
