/*
 * Pairs a unit's prefab name with its category, which picks the folder in the prefab's path.
 */
using Ironwake.Buildables.Units;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a ship or an aircraft.</summary>
public sealed class UnitKey(UnitCategory category, string prefabName) : BuildableKey(prefabName)
{
    private readonly UnitCategory _unitCategory = category;

    public UnitCategory UnitCategory => _unitCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Units/" + CategoryFolder;

    /// <summary>
    /// Evaluated on each use, so a key with an unknown category can be created but throws once its
    /// path is needed.
    /// </summary>
    private string CategoryFolder => _unitCategory switch
    {
        UnitCategory.Naval => "Naval/",
        UnitCategory.Aircraft => "Aircraft/",
        _ => throw new ArgumentException($"{_unitCategory} is no unit category."),
    };
}
