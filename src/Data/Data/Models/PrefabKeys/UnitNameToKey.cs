namespace Ironwake.Data.Models.PrefabKeys;

public interface IUnitNameToKey
{
    UnitKey? GetKey(string unitName);
}

/// <summary>Finds a unit's key by the names that menus and old layouts use for it.</summary>
public sealed class UnitNameToKey : IUnitNameToKey
{
    private readonly NameMap<UnitKey> _keys = new(nameof(UnitNameToKey), "unit name");

    /// <param name="findNames">The names of a unit's template, or nothing if it isn't loaded.</param>
    public UnitNameToKey(IEnumerable<UnitKey> keys, Func<UnitKey, TemplateNames?> findNames)
    {
        foreach (UnitKey key in keys)
        {
            TemplateNames? names = findNames(key);
            _keys.Add(key.PrefabName, key, "PrefabKeyName");
            _keys.AddNamesOf(key, names);
        }
    }

    public UnitKey? GetKey(string unitName) =>
        _keys.Find(unitName) ?? _keys.FindWithoutEnding(unitName, "Unit");
}
