using System.Runtime.CompilerServices;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

/// <summary>The keys of one kind, in the order in which they were added and by their names in the table.</summary>
internal sealed class KeyTable<TKey> where TKey : PrefabKey
{
    private readonly List<TKey> _keys = [];
    private readonly Dictionary<string, TKey> _keysByName = [];

    public KeyTable() => All = _keys.AsReadOnly();

    public IReadOnlyList<TKey> All { get; }

    public TKey this[string name] => _keysByName[name];

    public TKey Add(string name, TKey key)
    {
        _keysByName.Add(name, key);
        _keys.Add(key);
        return key;
    }

    /// <summary>The key at the place that an enumeration's value numbers.</summary>
    public TKey At<TEnum>(TEnum value, string parameterName) where TEnum : struct, Enum
    {
        int place = Unsafe.BitCast<TEnum, int>(value);
        if (place >= 0 && place < _keys.Count)
            return _keys[place];

        throw new ArgumentOutOfRangeException(
            parameterName,
            $"{typeof(TEnum).Name} value {value} ({place}) is out of range [0, {_keys.Count - 1}]");
    }
}
