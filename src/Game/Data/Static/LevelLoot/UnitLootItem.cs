/*
 * Lets a ship or aircraft be handed out as loot, unlocking it and adding it to the loadout
 * together.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Data.Static.LevelLoot;

public sealed record UnitLootItem(UnitKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.IsUnitUnlocked(Key);

    public void UnlockItem(GameModel game)
    {
        // A unit that is already unlocked leaves the loadout alone, so the player's own selection
        // stands.
        if (IsUnlocked(game))
            return;

        game.AddUnlockedUnit(Key);
        game.PlayerLoadout.AddUnit(Key);
    }

    public void ShowItemDetails(IItemDetailsGroup panels) =>
        panels.UnitDetails.ShowItemDetails(PrefabFactory.GetUnitWrapperPrefab(Key).Buildable);
}
