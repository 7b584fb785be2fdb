using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;

namespace Ironwake.Utils.Fetchers.Cache;

/// <summary>
/// The templates of one kind. Each is loaded and prepared once, however many ask for it, and then stays. A load that
/// failed is tried again when somebody asks again.
/// </summary>
public sealed class MultiCache<TPrefab> where TPrefab : class, IPrefab
{
    private readonly Dictionary<IPrefabKey, TPrefab> _prefabs = [];
    private readonly Dictionary<IPrefabKey, Task<TPrefab>> _loads = [];

    /// <summary>The template if it has been loaded already.</summary>
    public bool TryGetPrefab(IPrefabKey key, [NotNullWhen(true)] out TPrefab? prefab) =>
        _prefabs.TryGetValue(key, out prefab);

    /// <summary>The template, which must have been loaded already.</summary>
    public TPrefab GetPrefab(IPrefabKey key)
    {
        if (_prefabs.TryGetValue(key, out TPrefab? prefab))
            return prefab;

        Log.Error($"PrefabKey '{key.PrefabName}' with path '{key.PrefabPath}' is missing from cache! The content may not have registered it.");
        throw new KeyNotFoundException($"Required prefab '{key.PrefabName}' not found in cache. Check that it has a row and that its stage has run.");
    }

    /// <summary>The template, which is loaded inside the call if need be.</summary>
    public TPrefab LoadPrefab(IPrefabKey key) =>
        _prefabs.TryGetValue(key, out TPrefab? prefab)
            ? prefab
            : Keep(key, PrefabFetcher.GetPrefabSync<TPrefab>(key) ?? throw new KeyNotFoundException(
                $"Required {typeof(TPrefab).Name} template '{key.PrefabName}' failed to load from the asset loader."));

    /// <summary>The template, which is loaded on later turns if need be.</summary>
    public Task<TPrefab> LoadPrefabAsync(IPrefabKey key)
    {
        if (_prefabs.TryGetValue(key, out TPrefab? prefab))
            return Task.FromResult(prefab);
        if (_loads.TryGetValue(key, out Task<TPrefab>? running))
            return running;

        Task<TPrefab> load = LoadAsync(key);
        if (!load.IsCompleted)
            _loads.Add(key, load);
        return load;
    }

    internal void Clear()
    {
        _prefabs.Clear();
        _loads.Clear();
    }

    private async Task<TPrefab> LoadAsync(IPrefabKey key)
    {
        try
        {
            return Keep(key, await PrefabFetcher.GetPrefabAsync<TPrefab>(key));
        }
        catch (Exception exception)
        {
            // Of several loads that are awaited together only the first failure would be seen.
            Log.Error($"Template {key} failed to load: {exception.Message}");
            throw;
        }
        finally
        {
            _loads.Remove(key);
        }
    }

    private TPrefab Keep(IPrefabKey key, TPrefab prefab)
    {
        if (_prefabs.TryGetValue(key, out TPrefab? earlier))
            return earlier;

        long start = Stopwatch.GetTimestamp();
        try
        {
            prefab.StaticInitialise();
        }
        catch (Exception exception)
        {
            Log.Information($"FAILED to initialize prefab: {key}. Error: {exception.Message}\nStackTrace: {exception.StackTrace}");
            throw;
        }

        PrefabFetcher.AddStaticInitTime(Stopwatch.GetElapsedTime(start));
        _prefabs.Add(key, prefab);
        return prefab;
    }
}
