using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Utils.Fetchers;

// The names that templates go by, for the maps from names to keys.
public static partial class PrefabFactory
{
    public static TemplateNames? GetNames(BuildingKey key) => NamesOf(GetBuildingWrapperPrefab(key));

    public static TemplateNames? GetNames(UnitKey key) => NamesOf(GetUnitWrapperPrefab(key));

    /// <summary>Nothing for a hull that hasn't been loaded.</summary>
    public static TemplateNames? GetNames(HullKey key) =>
        TryGetCruiserPrefab(key, out Cruiser? cruiser)
            ? new TemplateNames(cruiser.SceneObject.Name, cruiser.Name)
            : null;

    private static TemplateNames NamesOf(IBuildableWrapper<IBuildable> wrapper) =>
        new(wrapper.WrapperObject.Name, wrapper.Buildable.Name);
}
