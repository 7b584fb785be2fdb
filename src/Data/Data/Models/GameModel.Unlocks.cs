using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Data.Models;

public sealed partial class GameModel
{
    private List<HullKey> _unlockedHulls;
    private List<BuildingKey> _unlockedBuildings;
    private List<UnitKey> _unlockedUnits;

    /// <summary>In the order in which they were unlocked, as are buildings and units.</summary>
    public IReadOnlyList<HullKey> UnlockedHulls => _unlockedHulls;

    public IReadOnlyList<BuildingKey> UnlockedBuildings => _unlockedBuildings;

    public IReadOnlyList<UnitKey> UnlockedUnits => _unlockedUnits;

    public NewItems<HullKey> NewHulls { get; private set; } = new();

    public NewItems<BuildingKey> NewBuildings { get; private set; } = new();

    public NewItems<UnitKey> NewUnits { get; private set; } = new();

    public void AddUnlockedHull(HullKey hull) => Unlock(hull, _unlockedHulls, NewHulls);

    public void AddUnlockedBuilding(BuildingKey building) => Unlock(building, _unlockedBuildings, NewBuildings);

    public void AddUnlockedUnit(UnitKey unit) => Unlock(unit, _unlockedUnits, NewUnits);

    public bool IsBuildingUnlocked(BuildingKey building) => _unlockedBuildings.Contains(building);

    public bool IsUnitUnlocked(UnitKey unit) => _unlockedUnits.Contains(unit);

    public List<BuildingKey> GetUnlockedBuildings(BuildingCategory category) =>
        _unlockedBuildings.FindAll(building => building.BuildingCategory == category);

    public List<UnitKey> GetUnlockedUnits(UnitCategory category) =>
        _unlockedUnits.FindAll(unit => unit.UnitCategory == category);

    public void ClearNewItems()
    {
        NewHulls = new NewItems<HullKey>();
        NewBuildings = new NewItems<BuildingKey>();
        NewUnits = new NewItems<UnitKey>();
    }

    /// <summary>Replaces hulls by their successors; those without one go. Tells whether anything has changed.</summary>
    public bool ReviseHulls(Func<HullKey, HullKey?> getSuccessor) =>
        _unlockedHulls.Revise(getSuccessor) | NewHulls.Revise(getSuccessor);

    /// <summary>Does the same for buildings, in the loadout too.</summary>
    public bool ReviseBuildings(Func<BuildingKey, BuildingKey?> getSuccessor) =>
        _unlockedBuildings.Revise(getSuccessor)
        | NewBuildings.Revise(getSuccessor)
        | PlayerLoadout.Buildings.Revise(getSuccessor);

    /// <summary>Does the same for units, in the loadout too.</summary>
    public bool ReviseUnits(Func<UnitKey, UnitKey?> getSuccessor) =>
        _unlockedUnits.Revise(getSuccessor)
        | NewUnits.Revise(getSuccessor)
        | PlayerLoadout.Units.Revise(getSuccessor);

    private static void Unlock<TKey>(TKey key, List<TKey> unlocked, NewItems<TKey> newItems) where TKey : PrefabKey
    {
        if (unlocked.Contains(key))
            return;

        unlocked.Add(key);
        newItems.AddItem(key);
    }

    private void MendUnlocks()
    {
        _unlockedHulls ??= [];
        _unlockedBuildings ??= [];
        _unlockedUnits ??= [];
        NewHulls ??= new NewItems<HullKey>();
        NewBuildings ??= new NewItems<BuildingKey>();
        NewUnits ??= new NewItems<UnitKey>();
    }
}
