/*
 * Supplies the base class's row loop with building copies, left at exactly the height asked for.
 */
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Balancing.Spawners;

internal sealed class BuildingSpawner(Helper helper) : BuildableSpawner(helper)
{
    protected override IBuildable SpawnBuildable(IPrefabKey buildableKey, Vector2 position) =>
        Copy(PrefabFactory.GetBuildingWrapperPrefab(buildableKey), position);
}
