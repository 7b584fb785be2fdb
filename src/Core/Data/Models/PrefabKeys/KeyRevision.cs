namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Brings lists of keys up to date with the game's content.</summary>
internal static class KeyRevision
{
    /// <summary>The key of a template's name, in whatever letter case that was stored.</summary>
    public static TKey? FindNamed<TKey>(this IEnumerable<TKey> keys, string? prefabName) where TKey : PrefabKey =>
        keys.FirstOrDefault(key => key.PrefabName.Equals(prefabName?.Trim(), StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Replaces keys by their successors. Those without one go, and of equal keys only the last stays. Tells whether
    /// anything has changed.
    /// </summary>
    public static bool Revise<TKey>(this IList<TKey> keys, Func<TKey, TKey?> getSuccessor) where TKey : PrefabKey
    {
        bool hasChanged = false;
        HashSet<TKey> kept = [];
        for (int i = keys.Count - 1; i >= 0; i--)
        {
            TKey? successor = getSuccessor(keys[i]);
            if (successor is null || !kept.Add(successor))
                keys.RemoveAt(i);
            else if (!successor.Equals(keys[i]))
                keys[i] = successor;
            else
                continue;
            hasChanged = true;
        }

        return hasChanged;
    }
}
