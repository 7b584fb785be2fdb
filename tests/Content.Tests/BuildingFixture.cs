using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Cruisers.Slots;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests;

/// <summary>Puts the game's own buildings on two cruisers.</summary>
public abstract class BuildingFixture : CruiserFixture
{
    protected BuildingFixture() => Start();

    protected static IBuildableWrapper<IUnit> Unit(UnitKey key) => PrefabFactory.GetUnitWrapperPrefab(key);

    /// <summary>Begins a building, by default on the slot that suits it best.</summary>
    protected static T Place<T>(Cruiser cruiser, BuildingKey key, Slot? slot = null) where T : IBuilding
    {
        // Sounds load asynchronously, and xunit has set a context of its own since the constructor ran.
        GameHost.Current.TakeMainThread();
        IBuildableWrapper<IBuilding> prefab = PrefabFactory.GetBuildingWrapperPrefab(key);
        return (T)cruiser.ConstructBuilding(prefab, slot ?? cruiser.SlotAccessor.GetFreeSlot(prefab.Buildable.SlotSpecification));
    }

    /// <summary>Places a building and completes it at once.</summary>
    protected static T Build<T>(Cruiser cruiser, BuildingKey key, Slot? slot = null) where T : IBuilding
    {
        T building = Place<T>(cruiser, key, slot);
        building.FinishConstruction();
        return building;
    }

    /// <summary>Gives the player a variant with numbers of the test's own.</summary>
    protected void ChooseVariant(IPrefabKey key, StatVariant stats)
    {
        int index = Enumerable.Range(0, StaticData.Variants.Count).First(index =>
            VariantCatalog.IsSelectable(index)
            && (VariantCatalog.MatchesBuilding(index, key.PrefabName) || VariantCatalog.MatchesUnit(index, key.PrefabName)));
        Assert.True(VariantCatalog.TryGet(index, out VariantDisplayEntry? entry));
        DisplayCatalogProvider.Init(new DisplayCatalog { Variants = [entry with { Stats = stats }] });
        Loadout.SelectedVariants.Add(index);
    }
}
