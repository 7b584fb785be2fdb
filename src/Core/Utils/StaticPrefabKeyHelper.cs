using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Utils;

/// <summary>Finds the key that a battle's script names.</summary>
public static class StaticPrefabKeyHelper
{
    private const char Separator = '_';

    public static TKey GetPrefabKey<TKey>(PrefabKeyName prefabKeyName) where TKey : PrefabKey
    {
        string[] parts = prefabKeyName.ToString().Split(Separator);
        if (parts.Length < 2)
            throw new ArgumentException($"{prefabKeyName} names no key.", nameof(prefabKeyName));

        PrefabKey key = parts[0] switch
        {
            "Hull" => StaticPrefabKeys.Hulls.Table[parts[1]],
            "Building" => StaticPrefabKeys.Buildings.Table[parts[1]],
            "Unit" => StaticPrefabKeys.Units.Table[parts[1]],
            "CaptainExo" => StaticPrefabKeys.CaptainExo.Table[parts[1]],
            _ => throw new ArgumentException($"{prefabKeyName} names no known kind of key.", nameof(prefabKeyName)),
        };
        return (TKey)key;
    }
}
