/*
 * Lets a building be handed out as loot: it checks, unlocks and shows the building behind one key.
 */
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.UI.Common.BuildableDetails;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Data.Static.LevelLoot;

public sealed record BuildingLootItem(BuildingKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.IsBuildingUnlocked(Key);

    public void UnlockItem(GameModel game)
    {
        // Stopping here keeps a repeated reward from putting back a building that the player has
        // taken out of the loadout.
        if (IsUnlocked(game))
            return;

        game.AddUnlockedBuilding(Key);
        game.PlayerLoadout.AddBuilding(Key);
    }

    public void ShowItemDetails(IItemDetailsGroup panels) =>
        panels.BuildingDetails.ShowItemDetails(PrefabFactory.GetBuildingWrapperPrefab(Key).Buildable);
}
