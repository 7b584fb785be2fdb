/*
 * Ranks units by the unlock level that StaticData gives for their key. OrderBy is stable, so units
 * of one level keep the order in which they came.
 */
using Ironwake.Buildables;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Utils.Sorting;

/// <summary>Units in the order in which the campaign offers them.</summary>
public sealed class UnitUnlockedLevelSorter : IBuildableSorter<IUnit>
{
    public List<IBuildableWrapper<IUnit>> Sort(IReadOnlyList<IBuildableWrapper<IUnit>> buildables) =>
        [.. buildables.OrderBy(static wrapper => FindUnlockLevel(wrapper.Buildable))];

    /// <summary>
    /// The key is rebuilt from category and prefab name, so both must match the static data.
    /// </summary>
    private static int FindUnlockLevel(IUnit unit) =>
        StaticData.UnitUnlockLevel(new UnitKey(unit.Category, unit.PrefabName));
}
