using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static;

/// <summary>What the first victory in a level or side quest unlocks: hulls, then units, then buildings.</summary>
public sealed class Loot(IEnumerable<HullKey> hulls, IEnumerable<UnitKey> units, IEnumerable<BuildingKey> buildings)
{
    public IReadOnlyList<ILootItem> Items { get; } =
    [
        .. hulls.Select(hull => new HullLootItem(hull)),
        .. units.Select(unit => new UnitLootItem(unit)),
        .. buildings.Select(building => new BuildingLootItem(building)),
    ];
}

/// <summary>Something that a victory unlocks.</summary>
public interface ILootItem
{
    PrefabKey ItemKey { get; }

    bool IsUnlocked(GameModel game);

    /// <summary>Gives the item to the player, unless it is unlocked already.</summary>
    void UnlockItem(GameModel game);
}

public sealed record HullLootItem(HullKey Key) : ILootItem
{
    public PrefabKey ItemKey => Key;

    public bool IsUnlocked(GameModel game) => game.UnlockedHulls.Contains(Key);

    public void UnlockItem(GameModel game) => game.AddUnlockedHull(Key);
}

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
