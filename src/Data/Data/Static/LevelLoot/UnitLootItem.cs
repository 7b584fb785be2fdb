/*
 * Loot entry for a unit: the early return means that only the first unlock adds the unit to the
 * player's loadout.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.LevelLoot;

public sealed record UnitLootItem(UnitKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.IsUnitUnlocked(Key);

    public void UnlockItem(GameModel game)
    {
        if (IsUnlocked(game))
            return;

        game.AddUnlockedUnit(Key);
        game.PlayerLoadout.AddUnit(Key);
    }
}
