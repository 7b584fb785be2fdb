using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Utils;

namespace Ironwake.Data.Models;

/// <summary>What the player takes into battle.</summary>
/// <remarks>Of the buildings and units that the player may choose from, the selected ones stand in the battle's menus.</remarks>
public sealed class Loadout : ISavedModel
{
    public const int NumOfHeckles = 3;

    private const int LastStartingHeckle = 278;

    /// <param name="selectedBuildings">What stands in the menus; without it, all of the buildings do.</param>
    /// <param name="selectedUnits">The same for the units.</param>
    public Loadout(
        HullKey hull,
        IEnumerable<BuildingKey> buildings,
        IEnumerable<UnitKey> units,
        IReadOnlyDictionary<BuildingCategory, List<BuildingKey>>? selectedBuildings = null,
        IReadOnlyDictionary<UnitCategory, List<UnitKey>>? selectedUnits = null)
    {
        Hull = hull;
        Buildings = new(buildings, selectedBuildings);
        Units = new(units, selectedUnits);
    }

    public HullKey Hull { get; set; }

    public LoadoutItems<BuildingCategory, BuildingKey> Buildings { get; private set; }

    public LoadoutItems<UnitCategory, UnitKey> Units { get; private set; }

    public CaptainExoKey CurrentCaptain { get; set; } = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);

    /// <summary>The taunts in the player's three places for them, by number.</summary>
    public List<int> CurrentHeckles { get; set; } = DrawHeckles();

    /// <summary>The skin of the cruiser, or -1 for none.</summary>
    public int SelectedBodykit { get; set; } = BodykitData.None;

    /// <summary>The variants of buildings and units, by number. The first that fits something counts.</summary>
    public List<int> SelectedVariants { get; set; } = [];

    /// <summary>Drops what the menus have no room for and variants that don't exist.</summary>
    public void ValidateSelectedBuildables()
    {
        Buildings.TrimSelection();
        Units.TrimSelection();
        SelectedVariants = [.. SelectedVariants.Where(VariantCatalog.Exists).Distinct()];
    }

    /// <summary>Replaces a captain, skin or taunt that the catalogue lacks, so that screens can look them all up.</summary>
    public void ValidateCosmetics()
    {
        CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(StaticData.GetCaptainIdFromExoKey(CurrentCaptain));
        if (SelectedBodykit < 0 || SelectedBodykit >= StaticData.Bodykits.Count)
            SelectedBodykit = BodykitData.None;

        CurrentHeckles = [.. CurrentHeckles.Where(heckle => heckle is >= 0 and < StaticData.NUM_OF_HECKLES).Take(NumOfHeckles)];
        for (int heckle = CurrentHeckles.Count; CurrentHeckles.Count < NumOfHeckles; heckle++)
        {
            if (!CurrentHeckles.Contains(heckle))
                CurrentHeckles.Add(heckle);
        }
    }

    public void OnLoaded()
    {
        Hull ??= StaticPrefabKeys.Hulls.Trident;
        Buildings ??= new LoadoutItems<BuildingCategory, BuildingKey>([]);
        Units ??= new LoadoutItems<UnitCategory, UnitKey>([]);
        CurrentCaptain ??= StaticPrefabKeys.CaptainExos.GetCaptainExoKey(0);
        CurrentHeckles ??= DrawHeckles();
        SelectedVariants ??= [];
    }

    public static List<int> DrawHeckles()
    {
        List<int> heckles = [];
        while (heckles.Count < NumOfHeckles)
        {
            int heckle = RandomGenerator.Range(0, LastStartingHeckle);
            if (!heckles.Contains(heckle))
                heckles.Add(heckle);
        }
        return heckles;
    }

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

    // Which variant the player has chosen for a building or unit.

    /// <summary>The variant in which the player builds a building, or -1.</summary>
    public int GetSelectedBuildingVariantIndex(string? prefabName)
    {
        foreach (int index in SelectedVariants)
        {
            if (VariantCatalog.IsSelectable(index) && VariantCatalog.MatchesBuilding(index, prefabName))
                return index;
        }
        return VariantFeatureFlags.NoVariantIndex;
    }

    /// <summary>The variant in which the player builds a unit, or -1.</summary>
    public int GetSelectedUnitVariantIndex(string? prefabName)
    {
        foreach (int index in SelectedVariants)
        {
            if (VariantCatalog.IsSelectable(index) && VariantCatalog.MatchesUnit(index, prefabName))
                return index;
        }
        return VariantFeatureFlags.NoVariantIndex;
    }

    /// <summary>The variant in which the player builds a building or unit in an online battle, or -1.</summary>
    public int GetSelectedVariantIndex(PvPPrefabKey key)
    {
        Func<int, string?, bool> matches = key.Original is UnitKey ? VariantCatalog.MatchesPvPUnit : VariantCatalog.MatchesPvPBuilding;
        return SelectedVariants
            .Where(index => VariantFeatureFlags.PvPVariantsEnabled && VariantCatalog.IsSelectable(index) && matches(index, key.PrefabName))
            .Select(VariantFeatureFlags.ResolvePvPVariantIndex)
            .FirstOrDefault(VariantFeatureFlags.NoVariantIndex);
    }
}

/// <summary>
/// A stored loadout. It holds names instead of keys, and is checked against what the player owns when it is used, so
/// that it outlives changes of the game's content.
/// </summary>
public sealed class LoadoutPreset
{
    public string? HullPrefabName { get; set; }

    public string? CaptainPrefabName { get; set; }

    /// <summary>-1 for none.</summary>
    public int BodykitIndex { get; set; } = BodykitData.None;

    public List<int>? HeckleIndices { get; set; }

    public List<int>? VariantIndices { get; set; }

    /// <summary>For each category's name, the names of its buildings in order, each with its own category's.</summary>
    public OrderedDictionary<string, OrderedDictionary<string, string>>? BuildingsToCategories { get; set; }

    /// <summary>For each category's name, the names of its units in order, each with its own category's.</summary>
    public OrderedDictionary<string, OrderedDictionary<string, string>>? UnitsToCategories { get; set; }

    public bool IsEmpty => string.IsNullOrWhiteSpace(HullPrefabName);
}
