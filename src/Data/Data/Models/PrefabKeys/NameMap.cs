using Ironwake.Engine;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Finds keys by any of the names that a thing goes by. The first key to take a name keeps it.</summary>
/// <param name="owner">The map's owner and what it names, for warnings.</param>
internal sealed class NameMap<TKey>(string owner, string what) where TKey : PrefabKey
{
    private readonly Dictionary<string, TKey> _keys = [];

    public TKey? Find(string? name) =>
        !string.IsNullOrWhiteSpace(name) && _keys.TryGetValue(name, out TKey? key) ? key : null;

    /// <summary>Finds the key whose name stands before <paramref name="ending"/>.</summary>
    public TKey? FindWithoutEnding(string? name, string ending) =>
        name != null && name.EndsWith(ending, StringComparison.Ordinal) ? Find(name[..^ending.Length]) : null;

    public void Add(string? name, TKey key, string source)
    {
        if (string.IsNullOrWhiteSpace(name))
        {
            Log.Warning($"[{owner}] Skipping empty {what} mapping ({source}) for key '{key.PrefabName}'.");
            return;
        }

        if (_keys.TryAdd(name, key) || _keys[name].Equals(key))
            return;

        Log.Warning(
            $"[{owner}] Duplicate {what} '{name}' ({source}). " +
            $"Keeping existing key '{_keys[name].PrefabName}', ignoring '{key.PrefabName}'.");
    }

    public void AddNamesOf(TKey key, TemplateNames? template)
    {
        if (template is not { } names)
            return;

        Add(names.ObjectName, key, "NimbusObjectName");
        Add(names.DisplayName, key, "LocalizedDisplayName");
    }
}
