/*
 * Loot entry for a hull: unlocking records the key with the game and, unlike units and buildings,
 * involves no loadout.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.LevelLoot;

public sealed record HullLootItem(HullKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.UnlockedHulls.Contains(Key);

    public void UnlockItem(GameModel game) => game.AddUnlockedHull(Key);
}
