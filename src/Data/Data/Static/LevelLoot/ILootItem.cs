using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.LevelLoot;

/// <summary>Something that a victory unlocks.</summary>
public interface ILootItem
{
    PrefabKey ItemKey { get; }

    bool IsUnlocked(GameModel game);

    /// <summary>Gives the item to the player, unless it is unlocked already.</summary>
    void UnlockItem(GameModel game);
}
