using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Static.LevelLoot;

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
