using Ironwake.Buildables.Units;
using Ironwake.Data.Models;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Selection;

/// <summary>Takes a unit aboard, or leaves it ashore. A factory always has one to build.</summary>
public sealed class SelectUnitButton : SelectBuildableButton<IUnit, UnitKey>
{
    protected override ItemFamily Family => ItemFamily.Units;

    protected override int LeastPerCategory => 1;

    protected override IReadOnlyList<UnitKey> GetAboard(UnitKey key) => Loadout.GetUnitKeys(key.UnitCategory);

    protected override void Add(UnitKey key) => Loadout.AddUnitItem(key.UnitCategory, key);

    protected override void Remove(UnitKey key) => Loadout.RemoveUnitItem(key.UnitCategory, key);
}
