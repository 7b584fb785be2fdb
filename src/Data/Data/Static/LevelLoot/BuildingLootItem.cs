/*
 * Loot entry for a building: the first unlock also puts it into the player's loadout, while a
 * repeat leaves the loadout untouched.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.LevelLoot;

public sealed record BuildingLootItem(BuildingKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.IsBuildingUnlocked(Key);

    public void UnlockItem(GameModel game)
    {
        if (IsUnlocked(game))
            return;

        game.AddUnlockedBuilding(Key);
        game.PlayerLoadout.AddBuilding(Key);
    }
}
