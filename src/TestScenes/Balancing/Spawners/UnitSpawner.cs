using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Balancing.Spawners;

/// <summary>Ships lie in the water, however high the row is asked for.</summary>
internal sealed class UnitSpawner(Helper helper) : BuildableSpawner(helper)
{
    protected override IBuildable SpawnBuildable(IPrefabKey buildableKey, Vector2 position)
    {
        IBuildableWrapper<IUnit> prefab = PrefabFactory.GetUnitWrapperPrefab(buildableKey);
        if (prefab.Buildable.Category == UnitCategory.Naval)
            position.Y = Constants.WATER_LINE + prefab.Buildable.YSpawnOffset;
        return Copy(prefab, position);
    }
}
