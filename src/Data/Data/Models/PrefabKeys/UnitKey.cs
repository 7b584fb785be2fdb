using Ironwake.Buildables.Units;

namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>Names a ship or an aircraft.</summary>
public sealed class UnitKey(UnitCategory category, string prefabName)
    : BuildableKey(prefabName), ICategorised<UnitCategory>
{
    public UnitCategory UnitCategory { get; } = category;

    UnitCategory ICategorised<UnitCategory>.Category => UnitCategory;

    protected override string PrefabPathPrefix => base.PrefabPathPrefix + "Units/" + CategoryFolder;

    private string CategoryFolder => UnitCategory switch
    {
        UnitCategory.Naval => "Naval/",
        UnitCategory.Aircraft => "Aircraft/",
        _ => throw new ArgumentException($"{UnitCategory} is no unit category."),
    };
}
