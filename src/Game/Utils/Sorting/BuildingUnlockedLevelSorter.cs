using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;

namespace Ironwake.Utils.Sorting;

/// <summary>Buildings in the order in which the campaign offers them; of one level, the longest work first.</summary>
public sealed class BuildingUnlockedLevelSorter : IBuildableSorter<IBuilding>
{
    public List<IBuildableWrapper<IBuilding>> Sort(IReadOnlyList<IBuildableWrapper<IBuilding>> buildables) =>
    [
        .. buildables
            .OrderBy(static wrapper => FindUnlockLevel(wrapper.Buildable))
            .ThenByDescending(static wrapper => wrapper.Buildable.BuildTimeInS),
    ];

    private static int FindUnlockLevel(IBuilding building)
    {
        // No level grants the station for six drones; it stands before its bigger sister.
        if (building.PrefabName == StaticPrefabKeys.Buildings.DroneStation6.PrefabName)
            return StaticData.BuildingUnlockLevel(StaticPrefabKeys.Buildings.DroneStation8) - 1;
        return StaticData.BuildingUnlockLevel(new BuildingKey(building.Category, building.PrefabName));
    }
}
