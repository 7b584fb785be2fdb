using Ironwake.Buildables.Buildings;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

/// <summary>Takes a building aboard, or leaves it ashore. A category may be empty.</summary>
public sealed class SelectBuildingButton : SelectBuildableButton<IBuilding, BuildingKey>
{
    protected override ItemFamily Family => ItemFamily.Buildings;

    protected override int LeastPerCategory => 0;

    protected override IReadOnlyList<BuildingKey> GetAboard(BuildingKey key) => Loadout.GetBuildingKeys(key.BuildingCategory);

    protected override void Add(BuildingKey key) => Loadout.AddBuildingItem(key.BuildingCategory, key);

    protected override void Remove(BuildingKey key) => Loadout.RemoveBuildItem(key.BuildingCategory, key);
}
