using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

/// <remarks>Of the buildings and units that the player may choose from, the selected ones stand in the battle's menus.</remarks>
public sealed partial class Loadout
{
    /// <summary>A list for every category, in the order of the categories.</summary>
    public IReadOnlyDictionary<BuildingCategory, List<BuildingKey>> SelectedBuildings => Buildings.SelectedByCategory;

    /// <inheritdoc cref="SelectedBuildings"/>
    public IReadOnlyDictionary<UnitCategory, List<UnitKey>> SelectedUnits => Units.SelectedByCategory;

    /// <summary>What the player may choose from, selected or not.</summary>
    public List<BuildingKey> GetBuildings(BuildingCategory category) => Buildings.GetSelectable(category);

    /// <inheritdoc cref="GetBuildings"/>
    public List<UnitKey> GetUnits(UnitCategory category) => Units.GetSelectable(category);

    /// <summary>Lets the player choose something new, and selects it if its menu has room.</summary>
    public void AddBuilding(BuildingKey building) => Buildings.Add(building);

    /// <inheritdoc cref="AddBuilding"/>
    public void AddUnit(UnitKey unit) => Units.Add(unit);

    /// <inheritdoc cref="LoadoutItems{TCategory, TKey}.Remove"/>
    public void RemoveBuilding(BuildingKey building) => Buildings.Remove(building);

    /// <inheritdoc cref="RemoveBuilding"/>
    public void RemoveUnit(UnitKey unit) => Units.Remove(unit);

    /// <summary>What is selected, in the order of the menu.</summary>
    public IReadOnlyList<BuildingKey> GetBuildingKeys(BuildingCategory category) => SelectedBuildings[category];

    /// <inheritdoc cref="GetBuildingKeys"/>
    public IReadOnlyList<UnitKey> GetUnitKeys(UnitCategory category) => SelectedUnits[category];

    public int GetBuildingListSize(BuildingCategory category) => SelectedBuildings[category].Count;

    public int GetUnitListSize(UnitCategory category) => SelectedUnits[category].Count;

    public bool IsBuildingInList(BuildingCategory category, BuildingKey key) => SelectedBuildings[category].Contains(key);

    public bool IsUnitInList(UnitCategory category, UnitKey key) => SelectedUnits[category].Contains(key);

    /// <summary>Selects something, whether or not its menu has room.</summary>
    public void AddBuildingItem(BuildingCategory category, BuildingKey key) => SelectedBuildings[category].Add(key);

    /// <inheritdoc cref="AddBuildingItem"/>
    public void AddUnitItem(UnitCategory category, UnitKey key) => SelectedUnits[category].Add(key);

    /// <summary>Takes something out of its menu. The player may choose it again.</summary>
    public void RemoveBuildItem(BuildingCategory category, BuildingKey key) => SelectedBuildings[category].Remove(key);

    /// <inheritdoc cref="RemoveBuildItem"/>
    public void RemoveUnitItem(UnitCategory category, UnitKey key) => SelectedUnits[category].Remove(key);

    public void AddSelectedVariant(int index) => SelectedVariants.Add(index);

    public void RemoveCurrentSelectedVariant(int index) => SelectedVariants.Remove(index);
}
