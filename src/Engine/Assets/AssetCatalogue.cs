using System.Diagnostics.CodeAnalysis;

namespace Ironwake.Engine.Assets;

/// <summary>No asset is known under an address.</summary>
public sealed class UnknownAssetException(string address) : Exception($"There is no asset \"{address}\".");

/// <summary>
/// Everything that can be loaded, by address. Only what the game's content has registered can be found: an address
/// is a key and never becomes a file path, so a name that came from outside can't reach anything else.
/// An asset is made once and then shared.
/// </summary>
public sealed class AssetCatalogue
{
    private readonly Dictionary<string, Entry> _entries = [];
    private readonly Dictionary<string, object> _standIns = [];

    internal AssetCatalogue() { }

    public IReadOnlyCollection<string> Addresses => _entries.Keys;

    /// <summary>Makes an asset known. <paramref name="make"/> runs when the asset is first loaded.</summary>
    public void Register<T>(string address, Func<T> make) where T : class
    {
        if (!_entries.TryAdd(address, new Entry(make)))
            throw new ArgumentException($"There are two assets \"{address}\".", nameof(address));
    }

    /// <summary>Makes a template known and gives it back.</summary>
    public Template RegisterTemplate(string address, Func<SceneObject> recipe)
    {
        Template template = new(address, recipe);
        Register(address, () => template);
        return template;
    }

    public bool Contains(string address) => _entries.ContainsKey(address);

    /// <summary>Loads an asset inside the call.</summary>
    public T Load<T>(string address) where T : class
    {
        if (!_entries.TryGetValue(address, out Entry? entry))
            throw new UnknownAssetException(address);
        if (entry.Get() is not T asset)
            throw new InvalidCastException($"Asset \"{address}\" is no {typeof(T).Name}.");
        return asset;
    }

    /// <summary>The asset, if there is one of that class under the address. A failure to make it is an exception.</summary>
    public bool TryLoad<T>(string address, [NotNullWhen(true)] out T? asset) where T : class
    {
        asset = _entries.TryGetValue(address, out Entry? entry) ? entry.Get() as T : null;
        return asset is not null;
    }

    /// <summary>Loads an asset inside the call. An unknown address gets a stand-in, which is made once and stays.</summary>
    public T LoadOrStandIn<T>(string address, Func<string, T> makeStandIn) where T : class
    {
        if (Contains(address))
            return Load<T>(address);
        if (!_standIns.TryGetValue(address, out object? standIn))
            _standIns[address] = standIn = makeStandIn(address);
        return (T)standIn;
    }

    /// <summary>Begins a load, which ends on a later turn of the main thread.</summary>
    public AssetHandle<T> LoadAsync<T>(string address) where T : class
    {
        AssetHandle<T> handle = new(address);
        GameHost.Current.MainThread.Post(_ => handle.Finish(() => Load<T>(address)), null);
        return handle;
    }

    /// <summary>Lets go of an asset. The next load makes it anew.</summary>
    public void Release(string address)
    {
        if (_entries.TryGetValue(address, out Entry? entry))
            entry.Release();
    }

    private sealed class Entry(Func<object> make)
    {
        private object? _asset;

        public object Get() => _asset ??= make();

        public void Release() => _asset = null;
    }
}
