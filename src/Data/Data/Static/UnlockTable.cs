using System.Collections;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

/// <summary>
/// What unlocks each item: the number of a level or of a side quest. Items come out in the order in which they stand
/// in the table; loot and the first loadout follow it.
/// </summary>
internal sealed class UnlockTable<TKey> : IEnumerable<KeyValuePair<TKey, int>> where TKey : PrefabKey
{
    private readonly OrderedDictionary<TKey, int> _numbers = [];

    /// <summary>The number that unlocks a key, which must be in the table.</summary>
    public int this[TKey key] => _numbers[key];

    public void Add(TKey key, int number) => _numbers.Add(key, number);

    /// <summary>The number that unlocks a key, or -1 if nothing does.</summary>
    public int Find(TKey? key) => key is not null && _numbers.TryGetValue(key, out int number) ? number : -1;

    public List<TKey> UnlockedBy(int number) => Where(unlockedBy => unlockedBy == number);

    public List<TKey> UnlockedUpTo(int number) => Where(unlockedBy => unlockedBy <= number);

    public IEnumerator<KeyValuePair<TKey, int>> GetEnumerator() => _numbers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private List<TKey> Where(Func<int, bool> isWanted) =>
        [.. _numbers.Where(row => isWanted(row.Value)).Select(row => row.Key)];
}
