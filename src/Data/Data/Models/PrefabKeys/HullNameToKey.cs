namespace Ironwake.Data.Models.PrefabKeys;

public interface IHullNameToKey
{
    HullKey? GetKey(string hullName);

    /// <param name="hullType">The text of a hull type.</param>
    HullKey? GetKeyFromHullType(string hullType);
}

/// <summary>Finds a hull's key by the names that menus and old layouts use for it, or by its type.</summary>
public sealed class HullNameToKey : IHullNameToKey
{
    private readonly NameMap<HullKey> _keysByName = new(nameof(HullNameToKey), "hull name");
    private readonly NameMap<HullKey> _keysByType = new(nameof(HullNameToKey), "hull type");

    /// <param name="findNames">The names of a hull's template, or nothing if it isn't loaded.</param>
    public HullNameToKey(IEnumerable<HullKey> keys, Func<HullKey, TemplateNames?> findNames)
    {
        foreach (HullKey key in keys)
        {
            if (findNames(key) is { } names)
                _keysByName.AddNamesOf(key, names);
            else
                _keysByName.Add(key.PrefabName, key, "CatalogFallback");

            _keysByType.Add(key.PrefabName, key, "HullType");
        }
    }

    public HullKey? GetKey(string hullName) => _keysByName.Find(hullName);

    public HullKey? GetKeyFromHullType(string hullType) => _keysByType.Find(hullType);
}
